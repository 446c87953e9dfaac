using Sulvaret.Engine.Interface;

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
    ];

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
        scenes.Define(NameOf(Defines.SceneID.MAIN_MENU), MainMenu.BuildScene);
        scenes.Define(NameOf(Defines.SceneID.GAMEPLAY), GameplayScene.Build);
        scenes.Define(NameOf(Defines.SceneID.NETS), NetsScene.Build);
        foreach (var venue in Venue.All)
        {
            scenes.Define(venue.DayScene, _ => VenueScene.Build(venue));
            scenes.Define(venue.NightScene, _ => VenueScene.Build(venue));
        }
    }

    private static string NameOf(Defines.SceneID scene) => Defines.SceneNames[(int)scene];
}
