namespace Sulvaret.Game;

/// <summary>
/// Holds the record of the current delivery and tells the actors whether they are playing live or from that record. Any computed
/// or random value that a replay must repeat is stored here while <see cref="isReplay"/> is false, and read from here while it is
/// true.
/// </summary>
public sealed partial class ReplayManager : Manager<ReplayManager>
{
    /// <summary>True during a replay, when nothing is scored, no random numbers are drawn and the player gives no input.</summary>
    public bool isReplay;
    public ReplayData replayData = new();
    public ReplayType m_ReplayType;

    /// <summary>True if the ball is being, or is about to be, replayed for the third umpire. It has yet to be scored.</summary>
    public bool IsForThirdUmpire => m_ReplayType is ReplayType.kThirdUmpireRunOut or ReplayType.kThirdUmpireStumping;

    // The four events of a delivery, each of which starts its own timer.
    public bool isBallReleased;
    public bool isBowlingStarted;
    public bool isShotAnimStarted;
    public bool isBallBounced;
    public float timeFromBallRelease;
    public float timeFromBowlingStarted;
    public float timeFromShotAnimStarted;
    public float timeFromBallBounce;

    /// <summary>The quarter of the field that the ball was hit to, 1 to 4; 0 until a replay camera is chosen.</summary>
    public int ballQuarter;

    /// <summary>A scorecard deferred until the end of this ball's replay.</summary>
    public UIScoreCard.ScoreCardEvent scoreCardEvent = UIScoreCard.ScoreCardEvent.kNone;

    // Live player state that a replay overwrites, saved so that it can be restored.
    public int OnStrikeIndex;
    public BatsmanController.BatsmanHand batsmanOnStrikeHand;
    public BatsmanController.BatsmanHand batsmanNONStrikeHand;
    public BowlerController.BowlerStats? liveBowler;

    /// <summary>Skips the base implementation, so that the manager is destroyed with its match.</summary>
    protected override void OnCreated() => ResetInstance();

    /// <summary>Clears anything recorded in earlier matches.</summary>
    public void ResetInstance()
    {
        replayData.move_leftPressed_delay.Clear();
        replayData.move_rightPressed_delay.Clear();
        replayData.run_startPressed_delay.Clear();
        replayData.run_cancelPressed_delay.Clear();
        replayData.fieldingData.Clear();
    }

    /// <summary>Returns to live play with an empty record.</summary>
    public void Reset()
    {
        var match = GamePlayController.Instance;
        scoreCardEvent = UIScoreCard.ScoreCardEvent.kNone;
        m_ReplayType = ReplayType.kNone;
        if (!match.mb_IsGamePaused)
        {
            GameManager.Instance.SetTimeScale(1);
        }
        isReplay = false;
        match.isReplayEnabled = false;
        timeFromBallRelease = timeFromBowlingStarted = timeFromShotAnimStarted = timeFromBallBounce = 0;
        isBallReleased = isBowlingStarted = isShotAnimStarted = isBallBounced = false;
        ballQuarter = 0;
        replayData = new ReplayData();
        World.Sequences.Stop(Name);
    }

    /// <summary>Advances the record's timers. The match coordinator calls this every physics step.</summary>
    public void FixedTick()
    {
        if (isReplay)
        {
            SetPace();
            return;
        }
        var step = World.Clock.PhysicsStepLength;
        timeFromBallRelease += isBallReleased ? step : 0;
        timeFromBowlingStarted += isBowlingStarted ? step : 0;
        timeFromShotAnimStarted += isShotAnimStarted ? step : 0;
        timeFromBallBounce += isBallBounced ? step : 0;
        if (isBallReleased)
        {
            NoteMoments(step);
        }
    }
}
