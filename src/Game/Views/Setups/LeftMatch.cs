namespace Sulvaret.Game;

/// <summary>Saves matches as if they had been started and left, without playing them.</summary>
public static class LeftMatch
{
    public static void Leave(this QuickMatch match, int runs = 0) => match.Setup.Leave(runs);

    public static void Leave(this MatchSetup match, int runs = 0)
    {
        var session = GameManager.Instance;
        session.Begin(match);
        var state = new MatchInfo();
        state.Initialize(new RainPlan());
        state.CurrentInnings.TotalRuns = runs;
        state.SaveInGameDataPrefs(updateReviveCount: false);
        session.isMatchActive = true;
        session.SaveGameEntryPrefs();
    }
}
