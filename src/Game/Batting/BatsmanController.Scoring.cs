namespace Sulvaret.Game;

// The batting side's scorer: what one delivery does to runs, extras, wickets, strike and the men at the crease.
public partial class BatsmanController
{
    /// <summary>The two men at the crease, by slot; a newcomer takes the slot of the man who got out.</summary>
    public BatsmanStats[] m_BatsmenStats = [new(), new()];

    /// <summary>The striker's slot.</summary>
    public int mi_OnStrikeIndex;

    public BatsmanHand m_BatsmanOnStrikeHandType;

    public bool mb_IsOut;

    /// <summary>This ball's dismissal; stale unless <see cref="mb_IsOut"/> is set.</summary>
    public BattingStatus m_BatsmanOutEvent = BattingStatus.kNone;

    public int mi_CaughtByFielderID;

    /// <summary>Runs of this ball: 4 or 6 from the boundary, else 0 until the ball is scored.</summary>
    public int m_RunsTaken;

    public bool mb_IsAIWicketFall;
    public float mf_StartingProgressForCaseI;
    public float mf_EndingProgressForCaseI;
    public bool mb_ExecuteCaseIIITillRR9;

    public bool IsBoundary { get; set; }

    public BatsmanStats GetOnStrikeBatsmanStats() => m_BatsmenStats[mi_OnStrikeIndex];

    public BatsmanStats GetNonStrikeBatsmanStats() => m_BatsmenStats[1 - mi_OnStrikeIndex];

    public int GetBatsmanIndexForID(int id) =>
        GetOnStrikeBatsmanStats().ID == id ? mi_OnStrikeIndex : 1 - mi_OnStrikeIndex;
}
