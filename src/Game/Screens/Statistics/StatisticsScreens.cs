using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The graphics of a broadcast, which the player may also look at in the pause of a match.</summary>
public static class StatisticsScreens
{
    public static ScreenRow[] Rows =>
    [
        Graphic("Manhattan"), Graphic("Worm"), Graphic("Partnership"), Graphic("WagonWheel"), Graphic("BallTracking"),
        BetweenOvers("Partnership"), BetweenOvers("BallTracking"),
    ];

    private static ScreenRow Graphic(string name) => new(name, "Statistics/" + name) { StopsPlay = true, Answers = [] };

    /// <summary>The same graphic as television shows it, on the way from one over to the next.</summary>
    private static ScreenRow BetweenOvers(string name) =>
        new(name + "BetweenOvers", "Statistics/" + name) { StopsPlay = true, Back = BackRule.LeadsOn, Answers = ["Btn_Next"] };
}
