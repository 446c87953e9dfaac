using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game;

/// <summary>Places of the game that are one page over the menu's ground, each with the screen that opens there.</summary>
public static class MenuPlaces
{
    private static readonly (Defines.SceneID Scene, string Page)[] All =
    [
        (Defines.SceneID.MAIN_MENU, "MainMenu"),
        (Defines.SceneID.UI_TOURNAMENT_MENU, "Tournaments"),
        (Defines.SceneID.QUIZ, "Quiz"),
    ];

    private static readonly Lighting Day = new() { SunDirection = Vector3.Normalize(new Vector3(-0.8f, 0.8f, -0.8f)) };

    public static void Define(SceneLoader scenes)
    {
        foreach (var (scene, page) in All)
        {
            scenes.Define(Defines.SceneNames[(int)scene], world => Build(world, scene, page));
        }
    }

    private static IEnumerable<float> Build(World world, Defines.SceneID scene, string page)
    {
        // Men and the globe on the pages would stand in the night of the ground that was left.
        world.Graphics.Lighting = Day;
        world.Interface.Screens.Open(page);
        if (scene == Defines.SceneID.UI_TOURNAMENT_MENU)
        {
            TournamentStateManager.ShowCup();
        }
        yield return 1;
    }
}
