namespace Sulvaret.Game;

// The batsmen at the crease: new arrivals, saving the pair, and resuming a saved match.
public partial class BatsmanController
{
    /// <summary>Sets up the new batsman that the match sent in automatically.</summary>
    internal void WelcomeNewcomer() => Welcome(Array.IndexOf(m_BatsmenStats, Newcomer));

    /// <summary>Sends in the batsman the player chose.</summary>
    public void SetUserBatsman(int selectedPlayerID) => Welcome(MatchState.SendIn(selectedPlayerID));

    private void Welcome(int slot)
    {
        if (slot >= 0)
        {
            m_BatsmanOnStrikeHandType = GetOnStrikeBatsmanStats().battingHand;
            InitializeBatsmanObjects(slot);
            SaveStatsToInGameDataPrefs();
        }
    }

    public void SaveStatsToInGameDataPrefs()
    {
        MatchState.StoreFigures();
        MatchState.SaveInGameDataPrefs(false);
    }

    /// <summary>Restores the two batsmen from a saved match.</summary>
    public void SetStatsFromPrefs(BatsmanStats[] batsmenStats)
    {
        m_BatsmenStats = batsmenStats;
        InitializeBatsmanObjects(0);
        InitializeBatsmanObjects(1);
        FaceNextBall();
    }
}
