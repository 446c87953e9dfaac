namespace Sulvaret.Game;

/// <summary>What television lays over a match or shows beside it, each from the moment in which it comes.</summary>
internal static class BroadcastViews
{
    public static IEnumerable<View> All =>
    [
        new("ground-toss", "Who won the toss, on the grass", static () => OpenGround(innings: 0, over: 0)),
        new("ground-rate", "The run rate, on the grass", static () => OpenGround(innings: 0, over: 1)),
        new("ground-required", "The required rate, on the grass", static () => OpenGround(innings: 1, over: 1)),
        new("ground-needed", "Runs off balls, on the grass", static () => OpenGround(innings: 1, over: 3)),
    ];

    private static void OpenGround(int innings, int over) => ScreenViews.Play(toss: false, match =>
        match.Display.IsAside && match.m_MatchInfo.currentInningsIndex == innings && match.m_MatchInfo.CurrentInnings.TeamBallsFaced == over * 6, overs: 5);
}
