namespace Sulvaret.Game;

/// <summary>The extras of the delivery in progress, and what they mean for the next.</summary>
public sealed partial class BowlerController
{
    private const int kT20MaxBouncerInAnOver = 1;
    private const int kODIMaxBouncerInAnOver = 2;
    private const int kTestMaxBouncerInAnOver = 2;
    private const int LongestShortMatch = 20;

    /// <summary>This delivery is a free hit.</summary>
    public bool mb_IsFreeHit
    {
        get => MatchState.CurrentInnings.isFreeHit;
        private set => MatchState.CurrentInnings.isFreeHit = value;
    }

    /// <summary>The speed shown to the players, km/h.</summary>
    public float mf_BowlingSpeed;

    /// <summary>The ball rises above the striker's shoulder; one too many in an over is a no-ball.</summary>
    /// <param name="isWide">Out of his reach.</param>
    public void SetBouncedBall(bool isWide)
    {
        var session = GameManager.Instance;
        var limit = session.IsTestMatch ? kTestMaxBouncerInAnOver
            : session.matchSettings?.overs <= LongestShortMatch ? kT20MaxBouncerInAnOver
            : kODIMaxBouncerInAnOver;
        var isTooMany = MatchState.CurrentInnings.bounceBallCount >= limit;
        mb_IsBouncer = !isTooMany;
        mb_IsWideBall = isWide && !isTooMany;
        mb_IsNoBall |= isTooMany;
    }

    /// <summary>The umpire has warned him.</summary>
    public void IncBouncedBallCount() => MatchState.CurrentInnings.bounceBallCount++;

    /// <summary>An innings that begins, or play that was skipped, leaves nothing of the last ball.</summary>
    public void ResetForSimulation()
    {
        GamePlay.BallInPlay.TakeBackCalls();
        mb_IsFreeHit = false;
    }

    public BowlerExtraRunEvent GetExtraRunEvent()
    {
        if (mb_IsNoBall)
        {
            return BowlerExtraRunEvent.kNoBall;
        }
        if (mb_IsWideBall)
        {
            return BowlerExtraRunEvent.kWideBall;
        }
        return mb_IsFreeHit ? BowlerExtraRunEvent.kFreeHit : BowlerExtraRunEvent.kNone;
    }

    /// <summary>Once a scored ball, when the match knows whether a free hit follows: the ball's own extras end here.</summary>
    public void CheckFreeHit()
    {
        if (ReplayManager.Instance.isReplay)
        {
            return;
        }
        SetHandsTouching(false);
        mf_BowlingSpeed = 0;
        GamePlay.BallInPlay.TakeBackCalls();
    }

    /// <summary>In a test match he takes the new ball that is due.</summary>
    public void takeNewBall()
    {
        HideDeliveryPanels();
        GamePlay.m_MatchInfo.setNewBallTaken();
        GamePlay.m_CutScenesController.ShowCutScene(CutScenesController.CutSceneID.KBallChange);
    }
}
