namespace Sulvaret.Game;

/// <summary>Saves matches as if they had been begun and left, without playing them.</summary>
public static class LeftMatch
{
    public static void Leave(this QuickMatch match, int runs = 0) => match.LeaveIn(match.Kind, runs);

    public static void LeaveIn(this QuickMatch match, MatchKind kind, int runs = 0)
    {
        var session = GameManager.Instance;
        session.Begin(kind);
        session.userTeam = QuickMatch.TeamOf(session, match.Team).TeamID;
        session.opponentTeam = QuickMatch.TeamOf(session, match.Against).TeamID;
        session.matchSettings = new UIMatchSettings.Settings { overs = match.Overs, maxOversPerBowler = match.OversPerBowler, difficulty = match.Difficulty };
        var state = new MatchInfo();
        state.Initialize(new RainPlan());
        state.CurrentInnings.TotalRuns = runs;
        state.SaveInGameDataPrefs(updateReviveCount: false);
        session.isMatchActive = true;
        session.SaveGameEntryPrefs();
    }
}
