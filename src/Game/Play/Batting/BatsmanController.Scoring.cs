namespace Sulvaret.Game;

// What the batsmen know of the ball's result, and its way to the scorer.
public partial class BatsmanController
{
    /// <summary>The two men at the crease, by slot; a newcomer takes the slot of the man who got out.</summary>
    public BatsmanStats[] m_BatsmenStats = [new(), new()];

    /// <summary>The striker's slot.</summary>
    public int mi_OnStrikeIndex;

    public BatsmanHand m_BatsmanOnStrikeHandType;

    private static GameManager Session => GameManager.Instance;

    public BatsmanStats GetOnStrikeBatsmanStats() => m_BatsmenStats[mi_OnStrikeIndex];

    public BatsmanStats GetNonStrikeBatsmanStats() => m_BatsmenStats[1 - mi_OnStrikeIndex];

    /// <summary>Who of the two came in last.</summary>
    internal BatsmanStats Newcomer => m_BatsmenStats[0].battingOrder > m_BatsmenStats[1].battingOrder ? m_BatsmenStats[0] : m_BatsmenStats[1];

    public int GetBatsmanIndexForID(int id) =>
        GetOnStrikeBatsmanStats().ID == id ? mi_OnStrikeIndex : 1 - mi_OnStrikeIndex;

    public SceneObject GetBatsmanObjectForID(int id) => m_BatsmanObjects[m_BatsmenStats[0].ID == id ? 0 : 1];

    /// <summary>The man this ball dismissed.</summary>
    public BatsmanStats GetBatsmanOutStats() =>
        m_BatsmanOutEvent == BattingStatus.kRunOut && GetOnStrikeBatsmanStats().ID != mi_BatsmanIDRBW
            ? GetNonStrikeBatsmanStats()
            : GetOnStrikeBatsmanStats();

    /// <summary>The one way in which anybody tells the scorer of a dismissal.</summary>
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

    /// <summary>This ball's runs: the boundary's, or those that were run. A run-out counts the run it ended too.</summary>
    public Defines.ScoreEvent GetScoreEvent2() => GetScoreEvent();

    /// <summary>The same, by the name that the screens use.</summary>
    public Defines.ScoreEvent GetScoreEvent() => (Defines.ScoreEvent)(IsBoundary ? m_RunsTaken : RunsRun);

    /// <summary>The run in which a man is run out does not count.</summary>
    internal int CompletedRuns => mb_IsRunOut ? mi_RunsWhenWicketBroke : m_RunsTakenWhileRunning;

    private int RunsRun => mb_IsRunOut ? mi_RunsWhenWicketBroke + 1 : m_RunsTakenWhileRunning;

    /// <summary>Has the ball scored, for both sides, and makes the two men ready for what comes next.</summary>
    /// <returns>The ball as it was scored.</returns>
    public ScoredBall UpdateScoreAndStats(
        Defines.ScoreEvent scoreEvent, BowlerController.BowlerExtraRunEvent bowlerExtraRunEvent, BattingStatus outEvent)
    {
        if (mb_IsOut)
        {
            HandleAIWicketFallen();
        }
        var match = GamePlayController.Instance;
        Session.iScoreInLastBall = (int)scoreEvent;
        var ball = match.Scorer.Score(MatchState, match.DescribeBall(scoreEvent, bowlerExtraRunEvent, outEvent));
        FaceNextBall();
        SaveStatsToInGameDataPrefs();
        return ball;
    }

    /// <summary>Takes the strike over from the match.</summary>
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
