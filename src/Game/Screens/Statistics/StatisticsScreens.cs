using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The graphics of a broadcast, which the player may also look at in the pause of a match.</summary>
public static class StatisticsScreens
{
    public static ScreenRow[] Rows =>
    [
        Graphic("Manhattan"), Graphic("Worm"), Graphic("Partnership"), Graphic("WagonWheel"), Graphic("BallTracking"),
    ];

    private static ScreenRow Graphic(string name) => new(name, "Statistics/" + name) { StopsPlay = true, Answers = [] };
}
