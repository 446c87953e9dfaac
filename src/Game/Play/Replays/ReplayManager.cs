namespace Sulvaret.Game;

/// <summary>
/// Keeps the record of the delivery in progress and tells every actor whether it plays live or from that record. An
/// actor that computes or draws something a replay must repeat stores it here while <see cref="isReplay"/> is false and
/// takes it from here while it is true.
/// </summary>
public sealed partial class ReplayManager : Manager<ReplayManager>
{
    /// <summary>A delivery is being replayed: nothing is scored, drawn or asked of the player.</summary>
    public bool isReplay;
    public ReplayData replayData = new();
    public ReplayType m_ReplayType;

    /// <summary>The ball is shown, or about to be, so that the third umpire can decide it; it is still to be scored.</summary>
    public bool IsForThirdUmpire => m_ReplayType is ReplayType.kThirdUmpireRunOut or ReplayType.kThirdUmpireStumping;

    // The four events of a delivery, each of which starts its clock.
    public bool isBallReleased;
    public bool isBowlingStarted;
    public bool isShotAnimStarted;
    public bool isBallBounced;
    public float timeFromBallRelease;
    public float timeFromBowlingStarted;
    public float timeFromShotAnimStarted;
    public float timeFromBallBounce;

    /// <summary>Quarter of the field that the ball was hit to, 1 to 4; 0 before a replay camera asked.</summary>
    public int ballQuarter;

    /// <summary>A scorecard that waits for the end of this ball's replay.</summary>
    public UIScoreCard.ScoreCardEvent scoreCardEvent = UIScoreCard.ScoreCardEvent.kNone;

    // What a replay changes about the players at the crease, to be given back after it.
    public int OnStrikeIndex;
    public BatsmanController.BatsmanHand batsmanOnStrikeHand;
    public BatsmanController.BatsmanHand batsmanNONStrikeHand;
    public BowlerController.BowlerStats? liveBowler;

    /// <summary>Replaces the base's step: the manager goes with its match.</summary>
    protected override void OnCreated() => ResetInstance();

    /// <summary>Forgets what earlier matches recorded.</summary>
    public void ResetInstance()
    {
        replayData.move_leftPressed_delay.Clear();
        replayData.move_rightPressed_delay.Clear();
        replayData.run_startPressed_delay.Clear();
        replayData.run_cancelPressed_delay.Clear();
        replayData.fieldingData.Clear();
    }

    /// <summary>Back to live play with an empty record.</summary>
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

    /// <summary>Advances the record's clocks; the match coordinator calls it every physics step.</summary>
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
