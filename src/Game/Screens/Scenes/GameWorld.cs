using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>Creates the game's world. The window, tests and balance runs all start here and differ only in the options they pass.</summary>
public static class GameWorld
{
    /// <summary>The table of all screens, one line per subject.</summary>
    public static IEnumerable<ScreenRow> Screens =>
    [
        .. MenuScreens.Rows,
        .. MatchScreens.Rows,
        .. StatisticsScreens.Rows,
        .. TournamentScreens.Rows,
        .. AuctionScreens.Rows,
        .. QuizScreens.Rows,
        .. VideoScreens.Rows,
    ];

    /// <summary>
    /// Preloads what the first screen needs on another thread while the window opens. Anything that needs it sooner blocks until it is ready.
    /// </summary>
    public static void Prepare(IResourceStore resources) => Task.Run(() => (ActorMotions.Batsman(resources), Cloth.Heights));

    /// <summary>Creates a world with the first scene loaded.</summary>
    public static World Create(WorldOptions options)
    {
        var world = new World(options);
        using (world.Enter())
        {
            DefineScenes(world.Scenes);
            Layouts.ServeScreens();
            world.Interface.Screens.Define(Screens);
            world.Scenes.Load(NameOf(Defines.SceneID.LOGO_SCENE));
        }
        return world;
    }

    private static void DefineScenes(SceneLoader scenes)
    {
        scenes.Define(NameOf(Defines.SceneID.LOGO_SCENE), LogoScene.Build);
        MenuPlaces.Define(scenes);
        scenes.Define(NameOf(Defines.SceneID.GAMEPLAY), GameplayScene.Build);
        scenes.Define(NameOf(Defines.SceneID.NETS), NetsScene.Build);
        scenes.Define(NameOf(Defines.SceneID.AUCTION_SCENE), AuctionScene.Build);
        foreach (var venue in Venue.All)
        {
            scenes.Define(venue.DayScene, _ => VenueScene.Build(venue));
            scenes.Define(venue.NightScene, _ => VenueScene.Build(venue));
        }
    }

    private static string NameOf(Defines.SceneID scene) => Defines.SceneNames[(int)scene];
}
