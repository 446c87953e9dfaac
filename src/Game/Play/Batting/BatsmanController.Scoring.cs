namespace Sulvaret.Game;

// The batsmen's part of the ball's result, and passing it to the scorer.
public partial class BatsmanController
{
    /// <summary>The two batsmen at the crease, by slot. A new batsman takes the dismissed one's slot.</summary>
    public BatsmanStats[] m_BatsmenStats = [new(), new()];

    /// <summary>The striker's slot.</summary>
    public int mi_OnStrikeIndex;

    public BatsmanHand m_BatsmanOnStrikeHandType;

    private static GameManager Session => GameManager.Instance;

    public BatsmanStats GetOnStrikeBatsmanStats() => m_BatsmenStats[mi_OnStrikeIndex];

    public BatsmanStats GetNonStrikeBatsmanStats() => m_BatsmenStats[1 - mi_OnStrikeIndex];

    /// <summary>The batsman who came in most recently.</summary>
    internal BatsmanStats Newcomer => m_BatsmenStats[0].battingOrder > m_BatsmenStats[1].battingOrder ? m_BatsmenStats[0] : m_BatsmenStats[1];

    public int GetBatsmanIndexForID(int id) =>
        GetOnStrikeBatsmanStats().ID == id ? mi_OnStrikeIndex : 1 - mi_OnStrikeIndex;

    public SceneObject GetBatsmanObjectForID(int id) => m_BatsmanObjects[m_BatsmenStats[0].ID == id ? 0 : 1];

    /// <summary>The batsman dismissed by this ball.</summary>
    public BatsmanStats GetBatsmanOutStats() =>
        m_BatsmanOutEvent == BattingStatus.kRunOut && GetOnStrikeBatsmanStats().ID != mi_BatsmanIDRBW
            ? GetNonStrikeBatsmanStats()
            : GetOnStrikeBatsmanStats();

    /// <summary>Records a dismissal. Every dismissal reaches the scorer through this method.</summary>
    public void SetBatsmanOutEvent(BattingStatus outEvent)
    {
        if (!mb_IsOut && outEvent is BattingStatus.kBowled or BattingStatus.kCatchOut or BattingStatus.kCaughtAndBowled)
        {
            GamePlayController.Instance.Display.Call(new BallCall("OUT", IsWicket: true));
        }
        mb_IsOut = true;
        m_BatsmanOutEvent = outEvent;
        if (!ReplayManager.Instance.isReplay)
        {
            ReplayManager.Instance.replayData.outEvent = outEvent;
        }
    }

    /// <summary>This ball's runs, from a boundary or from running. Includes the run being attempted in a run-out.</summary>
    public Defines.ScoreEvent GetScoreEvent2() => GetScoreEvent();

    /// <summary>The same as <see cref="GetScoreEvent2"/>, under the name the screens use.</summary>
    public Defines.ScoreEvent GetScoreEvent() => (Defines.ScoreEvent)(IsBoundary ? m_RunsTaken : RunsRun);

    /// <summary>Excludes the run on which a batsman is run out.</summary>
    internal int CompletedRuns => mb_IsRunOut ? mi_RunsWhenWicketBroke : m_RunsTakenWhileRunning;

    private int RunsRun => mb_IsRunOut ? mi_RunsWhenWicketBroke + 1 : m_RunsTakenWhileRunning;

    /// <summary>Scores the ball for both sides and prepares the batsmen for the next one.</summary>
    /// <returns>The ball as it was scored.</returns>
    public ScoredBall UpdateScoreAndStats(
        Defines.ScoreEvent scoreEvent, BowlerController.BowlerExtraRunEvent bowlerExtraRunEvent, BattingStatus outEvent)
    {
        if (mb_IsOut)
        {
            Tactics.HandleAIWicketFallen();
        }
        var match = GamePlayController.Instance;
        var ball = match.Scorer.Score(MatchState, match.DescribeBall(scoreEvent, bowlerExtraRunEvent, outEvent));
        FaceNextBall();
        SaveStatsToInGameDataPrefs();
        return ball;
    }

    /// <summary>Reads who is on strike from the match state.</summary>
    private void FaceNextBall()
    {
        mi_OnStrikeIndex = MatchState.StrikersSlot;
        m_BatsmanOnStrikeHandType = GetOnStrikeBatsmanStats().battingHand;
    }

    public void ChangeStrike()
    {
        MatchState.ChangeStrike();
        FaceNextBall();
    }

    public void setFieldingForbatsman(int fieldingMode, int fieldingType)
    {
        GetOnStrikeBatsmanStats().FiedlingMode = fieldingMode;
        GetOnStrikeBatsmanStats().FieldingType = fieldingType;
    }
}
