namespace Sulvaret.Game;

// Who stands at the crease: newcomers, the match's record of the two, and taking up a saved match.
public partial class BatsmanController
{
    /// <summary>The match has sent in the next man by itself.</summary>
    internal void WelcomeNewcomer() => Welcome(Array.IndexOf(m_BatsmenStats, Newcomer));

    /// <summary>Sends in the man whom the player chose.</summary>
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

    /// <summary>Writes the match's record, with how the side's mood stands.</summary>
    public void SaveStatsToInGameDataPrefs()
    {
        MatchState.StoreFigures();
        var innings = MatchState.CurrentInnings;
        innings.isAIWicketFall = mb_IsAIWicketFall;
        innings.startingProgressForCaseI = mf_StartingProgressForCaseI;
        innings.endingProgressForCaseI = mf_EndingProgressForCaseI;
        innings.executeCaseIIITillRR9 = mb_ExecuteCaseIIITillRR9;
        MatchState.SaveInGameDataPrefs(false);
    }

    /// <summary>Takes up the two men of a saved match.</summary>
    public void SetStatsFromPrefs(BatsmanStats[] batsmenStats)
    {
        m_BatsmenStats = batsmenStats;
        InitializeBatsmanObjects(0);
        InitializeBatsmanObjects(1);
        FaceNextBall();
    }
}
