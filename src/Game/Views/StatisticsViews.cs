namespace Sulvaret.Game;

/// <summary>The graphics of a match, each in the middle of a chase.</summary>
internal static class StatisticsViews
{
    public static IEnumerable<View> All => StatisticsScreens.Rows.Where(static row => row.Answers!.Length == 0).Select(static row =>
        new View("graphic-" + row.Name.ToLowerInvariant(), $"{row.Name} in a chase of 20 overs", () => Open(row.Name)));

    private static void Open(string screen)
    {
        ScreenViews.Play(toss: true, ScreenViews.IsPlayerBatting, overs: 20);
        ScreenViews.Skip(SimulationType.SIMULATE_FULL_INNINGS);
        ScreenViews.PlayOn(static match => match.m_MatchInfo.currentInningsIndex == 1 && ScreenViews.IsBowlingControlShown(match));
        ScreenViews.Skip(SimulationType.SIMULATE_FIVE_OVERS);
        // The balls of an over that was played.
        ScreenViews.PlayOn(static match =>
            match.m_MatchInfo.CurrentInnings.TeamBallsFaced >= 35 && ScreenViews.IsBowlingControlShown(match));
        GamePlayController.Instance.m_UIInGameHUD.OnPause();
        World.Current.Interface.Screens.Open(screen);
    }
}
