namespace Sulvaret.Game;

/// <summary>What any fielder does once he has the ball.</summary>
public abstract partial class FielderControllerBase
{
    protected static GamePlayController GamePlay => GamePlayController.Instance;

    /// <summary>Puts the ball in the fielder's hand. Only the first call in a delivery has any effect.</summary>
    public virtual void SetHandsBallObjectActive(HandType type)
    {
        if (mb_BallCaught)
        {
            return;
        }
        mb_BallCaught = true;
        mb_DoSmoothRotateAndThrow = true;
        // The take was timed to the ball; return to normal speed.
        m_AnimatorController.Speed = 1;
        GamePlay.Flow.RestartWatchdog();
        var replay = ReplayManager.Instance;
        if (!replay.isReplay)
        {
            GameManager.Instance.SetTimeScale(1);
        }
        if (!GamePlay.m_BatsmanController.IsBoundary)
        {
            SetThrowType();
        }
        ShowBallInHand(IsTakenInLeftHand);
        if (!replay.isReplay)
        {
            replay.replayData.catchPoint = VisibleHandBall.Transform.Position;
        }
    }

    /// <summary>A two-handed take ends with the ball in the animation's throwing hand.</summary>
    protected bool IsTakenInLeftHand => isAnimMirrored ? m_HandType != HandType.kRight : m_HandType == HandType.kLeft;

    public void SetThrowType()
    {
        var ball = GamePlay.m_BallController;
        m_ThrowType = ball.GetBestThrowInfoFromFielder(ball.Transform.Position).throwType;
        if (IsRunOutReplay && ReplayManager.Instance.replayData.runOutData is { } recorded)
        {
            m_ThrowType = recorded.ballThrowType;
        }
    }

    /// <summary>True if the take is followed by a throw: while the batsmen are running, and always from outside the circle.</summary>
    public bool CanThrowBall() =>
        GamePlay.m_BatsmanController.IsBatsmanRunning() || IsRunOutReplay || Transform.Position.Length() >= Defines.k30YardCircleDistance;

    /// <summary>Turns the fielder towards a point over the next few physics steps.</summary>
    public IEnumerator<Wait> DoSmoothRotate(Vector3 toPosition)
    {
        do
        {
            TurnTowards(toPosition);
            yield return Wait.Step;
        }
        while (!IsFacing(toPosition));
    }

    protected static bool IsRunOutReplay =>
        ReplayManager.Instance is { isReplay: true, replayData.outEvent: BatsmanController.BattingStatus.kRunOut };
}
