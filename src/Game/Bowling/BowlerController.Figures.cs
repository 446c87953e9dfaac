namespace Sulvaret.Game;

// The bowler's figures: who bowls now, what each ball costs him, and the end of overs.
public sealed partial class BowlerController
{
    private const int kMaxRunsPerOverSideChange = 10;

    /// <summary>His <see cref="BowlerStats.runsGiven"/> when he took this over.</summary>
    public int mi_RunsGivenBeforeBowlerSelected;

    /// <summary>The bowler of this over. The match's list holds a copy that is replaced after every ball.</summary>
    public BowlerStats m_BowlerStats = null!;

    public BowlerStats CurrentBowlerStat => m_BowlerStats;

    public int BowlerID => m_BowlerStats.ID;

    public float GetBowlerAttribute() => (m_BowlerStats.bowlingSkill + m_BowlerStats.bowlingMovement) * 0.5f;

    public void SetBowlerStats(BowlerStats? bowlerStats) => throw new NotImplementedException();

    public void SetBowlerStatsForNets(BowlerType type, BowlerArm arm, BowlingSide side) => throw new NotImplementedException();

    public void SetFieldingTeamStats() => throw new NotImplementedException();

    /// <summary>Charges one delivery to the bowler. The batting side has scored it already.</summary>
    public void UpdateScoreAndStats(Defines.ScoreEvent scoreEvent, BatsmanController.BattingStatus outStatus) =>
        throw new NotImplementedException();

    public void SaveStatsToInGameDataPrefs(bool isExitFromPause, bool updateBowlerStat) => throw new NotImplementedException();
}
