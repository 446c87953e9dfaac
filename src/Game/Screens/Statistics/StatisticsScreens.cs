using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The broadcast statistics screens, which can also be opened from the pause menu.</summary>
public static class StatisticsScreens
{
    public static ScreenRow[] Rows =>
    [
        Graphic("Manhattan"), Graphic("Worm"), Graphic("Partnership"), Graphic("WagonWheel"), Graphic("BallTracking"),
        BetweenOvers("Partnership"), BetweenOvers("BallTracking"),
    ];

    private static ScreenRow Graphic(string name) => new(name, "Statistics/" + name) { StopsPlay = true, Answers = [] };

    /// <summary>The same screen, as shown automatically between overs.</summary>
    private static ScreenRow BetweenOvers(string name) =>
        new(name + "BetweenOvers", "Statistics/" + name) { StopsPlay = true, Back = BackRule.LeadsOn, Answers = ["Btn_Next"] };
}
