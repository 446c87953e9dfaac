using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>
/// The whole game in a world: window, tests and balance runs all begin here and differ only in the options they hand over.
/// </summary>
public static class GameWorld
{
    /// <summary>The table of all screens, one line a subject.</summary>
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

    /// <summary>Reads and paints what the first screen shows, on another core while the window opens. Whoever needs it earlier waits for it.</summary>
    public static void Prepare(IResourceStore resources) => Task.Run(() => (ActorMotions.Batsman(resources), Cloth.Heights));

    /// <summary>A world in which the first scene has been loaded.</summary>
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
