namespace Sulvaret.Game;

/// <summary>The match statistics graphics, each shown in the middle of a run chase.</summary>
internal static class StatisticsViews
{
    public static IEnumerable<View> All => StatisticsScreens.Rows.Where(static row => row.Answers!.Length == 0).Select(static row =>
        new View("graphic-" + row.Name.ToLowerInvariant(), $"{row.Name} in a chase of 20 overs", () => Open(row.Name)));

    private static void Open(string screen)
    {
        ScriptedMatch.Play(toss: false, ScriptedMatch.IsBowlingControlShown, overs: 20);
        ScriptedMatch.Skip(SimulationType.SIMULATE_FULL_INNINGS);
        ScriptedMatch.PlayOn(static match => match.m_MatchInfo.currentInningsIndex == 1 && ScriptedMatch.IsPlayerBatting(match));
        ScriptedMatch.Skip(SimulationType.SIMULATE_FIVE_OVERS);
        // Play most of an over for real, so that there are deliveries to show.
        ScriptedMatch.PlayOn(static match =>
            match.m_MatchInfo.CurrentInnings.TeamBallsFaced >= 35 && ScriptedMatch.IsPlayerBatting(match));
        GamePlayController.Instance.m_UIInGameHUD.OnPause();
        World.Current.Interface.Screens.Open(screen);
    }
}
