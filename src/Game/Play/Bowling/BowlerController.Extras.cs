namespace Sulvaret.Game;

/// <summary>Extras on the current delivery, and how they affect the next one.</summary>
public sealed partial class BowlerController
{
    private const int kT20MaxBouncerInAnOver = 1;
    private const int kODIMaxBouncerInAnOver = 2;
    private const int kTestMaxBouncerInAnOver = 2;
    private const int LongestShortMatch = 20;

    /// <summary>True if this delivery is a free hit.</summary>
    public bool mb_IsFreeHit
    {
        get => MatchState.CurrentInnings.isFreeHit;
        private set => MatchState.CurrentInnings.isFreeHit = value;
    }

    /// <summary>The displayed speed, in km/h.</summary>
    public float mf_BowlingSpeed;

    /// <summary>Flags a ball above the striker's shoulder. One too many in an over is a no-ball.</summary>
    /// <param name="isWide">True if the ball is out of the striker's reach.</param>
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

    /// <summary>Counts a bouncer that the umpire has signalled.</summary>
    public void IncBouncedBallCount() => MatchState.CurrentInnings.bounceBallCount++;

    /// <summary>Clears the last ball's extras at the start of an innings or after skipped play.</summary>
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

    /// <summary>Clears the ball's extras. Called once per scored ball, after the match has decided whether a free hit follows.</summary>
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

    /// <summary>Takes the new ball when it is due in a Test.</summary>
    public void takeNewBall()
    {
        HideDeliveryPanels();
        GamePlay.m_MatchInfo.setNewBallTaken();
        GamePlay.m_CutScenesController.ShowCutScene(CutScenesController.CutSceneID.KBallChange);
    }
}
