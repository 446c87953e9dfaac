namespace Sulvaret.Game;

/// <summary>What every actor does with the ball in his hands.</summary>
public abstract partial class FielderControllerBase
{
    protected static GamePlayController GamePlay => GamePlayController.Instance;

    /// <summary>The first take of a delivery; a second one changes nothing.</summary>
    public virtual void SetHandsBallObjectActive(HandType type)
    {
        if (mb_BallCaught)
        {
            return;
        }
        mb_BallCaught = true;
        mb_DoSmoothRotateAndThrow = true;
        // His hands kept time with the ball; from here on he is quick again.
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

    /// <summary>A take for both hands ends in the one that its motion throws with.</summary>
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

    /// <summary>Whether a throw follows the take: while they run, and from outside the inner circle always.</summary>
    public bool CanThrowBall() =>
        GamePlay.m_BatsmanController.IsBatsmanRunning() || IsRunOutReplay || Transform.Position.Length() >= Defines.k30YardCircleDistance;

    /// <summary>Turns him to a place over the next physics steps.</summary>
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
