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

    public void SetBatsmanOutEvent(BattingStatus outEvent) => throw new NotImplementedException();

    /// <summary>This ball's runs: the boundary's, or those that were run.</summary>
    public Defines.ScoreEvent GetScoreEvent2() => throw new NotImplementedException();

    public Defines.ScoreEvent GetScoreEvent() => throw new NotImplementedException();

    /// <summary>Scores one ball for the batting side, before the bowler is charged.</summary>
    public void UpdateScoreAndStats(
        Defines.ScoreEvent scoreEvent, BowlerController.BowlerExtraRunEvent bowlerExtraRunEvent, BattingStatus outEvent) =>
        throw new NotImplementedException();

    /// <summary>The man this ball dismissed.</summary>
    public BatsmanStats GetBatsmanOutStats() => throw new NotImplementedException();

    public SceneObject GetBatsmanObjectForID(int id) => m_BatsmanObjects[m_BatsmenStats[0].ID == id ? 0 : 1];

    public void SelectOpponentBatsMan(int wicketFallen) => throw new NotImplementedException();

    public void SetUserBatsman(int selectedPlayerID) => throw new NotImplementedException();

    public void InitializeAttributesAndStats(int onStrikePos, BatsmanStats attributes, int order) => throw new NotImplementedException();

    public void SaveStatsToInGameDataPrefs() => throw new NotImplementedException();

    public void SetStatsFromPrefs(BatsmanStats[] batsmenStats) => throw new NotImplementedException();

    public void setFieldingForbatsman(int fieldingMode, int fieldingType)
    {
        GetOnStrikeBatsmanStats().FiedlingMode = fieldingMode;
        GetOnStrikeBatsmanStats().FieldingType = fieldingType;
    }
}
