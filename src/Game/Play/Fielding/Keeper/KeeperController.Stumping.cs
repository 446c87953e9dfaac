using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>Stumpings: whether one is possible, and how the keeper reaches the stumps with the ball.</summary>
public sealed partial class KeeperController : IAnimationEventReceiver
{
    // How far to the side of the stumps each stumping animation can reach, in metres.
    private const float ReachStraight = 0.169f;
    private const float ReachDiagonal = 0.7f;
    private const float ReachStretched = 1.9f;

    /// <summary>The keeper's speed towards the stumps with the ball, in metres per second.</summary>
    private const float StumpingSpeed = 4;

    /// <summary>How far behind the stumps the keeper stands to break the wicket, in metres.</summary>
    private const float BehindStumps = 0.5f;

    /// <summary>The striker's animations that take him out of his ground.</summary>
    private static readonly HashSet<string> OutOfGround =
    [
        .. from shot in (string[])["26_{0}_AdvancedOffDrive", "27_{0}_AdvancedStraightDrive", "28_{0}_AdvancedOnDrive"]
           from style in (string[])["Defence", "Balanced", "Radical", "Brute"]
           select string.Format(null, shot, style),
        "01_GroundShot_Defence", "02_GroundShot_StraightDown", "03_GroundShot_LongOnDown", "04_GroundShot_Cover",
        "05_GroundShot_OffSide", "06_GroundShot_LegSide", "07_AdvancedLofted_Cover", "08_AdvancedLofted_Offside",
        "09_AdvancedLofted_Legside", "SettleToCreaseFast", "SettleToCreaseSlow",
    ];

    /// <summary>True if a stumping is possible: the striker has come down the pitch to a spinner.</summary>
    public bool IsBatsmanOutOfCrease() =>
        GamePlay.m_BowlerController.IsSpinner && OutOfGround.Contains(GamePlay.m_BatsmanController.GetAnimatorController(true).State.Name);

    public void OnAnimationFinished()
    {
        if (mb_IsStumpingEvent && !mb_HasStumped)
        {
            StartAppealDecision();
        }
    }

    public void OnAnimationFinishedWithParam(int parameter)
    {
        switch ((AnimationEvent)parameter)
        {
            case AnimationEvent.kAnimationFinished:
                DecideOnStumping();
                break;
            case AnimationEvent.kThrowBallForStumping:
                var start = VisibleHandBall.Transform.Position;
                HideHandBalls();
                GamePlay.m_BallController.Throw(start, Ball.ThrowType.kDirectThrowAtKeeperStump);
                break;
            case AnimationEvent.kCelebrationJump:
                GamePlay.m_BallController.OnCelebrationJumpAnim(VisibleHandBall.Transform.Position);
                HideHandBalls();
                break;
        }
    }

    /// <summary>Decides after the take whether to attempt a stumping.</summary>
    private void DecideOnStumping()
    {
        if (mb_IsStumpingEvent)
        {
            return;
        }
        var match = GamePlay;
        var ball = match.m_BallController;
        var replay = ReplayManager.Instance;
        if (replay is not { isReplay: true, replayData.IsKeeperStumpingAnimPlayed: true })
        {
            if (!mb_BallCaught || !IsBatsmanOutOfCrease()
                || match.m_BowlerController.mb_IsFreeHit || ball.mb_HitStumps)
            {
                return;
            }
            // With the scores level a wide has already won the match.
            if (ball.mb_HitBat || match.Flow.IsTargetReached || !match.m_BatsmanController.IsBatOutOfCreaseDuringStumping())
            {
                // A catch has its own signal.
                if (!ball.mb_IsEdgeOutAppeal || match.m_BowlerController.mb_IsNoBall)
                {
                    match.ShowUmpireSignalOnBallCollection(SignalAfterTake);
                }
                return;
            }
        }
        if (!replay.isReplay)
        {
            replay.replayData.IsKeeperStumpingAnimPlayed = true;
        }
        mb_IsStumpingEvent = true;
        stumpSequence = World.Sequences.Start(DoStumping(), Segment.Physics, SequenceTag);
    }

    /// <summary>Reaches for the stumps with the ball in his glove.</summary>
    private IEnumerator<Wait> DoStumping()
    {
        leftHandBallObject.Touch.IsTrigger = rightHandBallObject.Touch.IsTrigger = false;
        while (!mb_BallCaught)
        {
            yield return Wait.Step;
        }
        var stumps = GamePlay.m_StumpAtBatsman.Transform.Position;
        var target = stumps + new Vector3(0, 0, BehindStumps);
        if (ReplayManager.Instance.m_ReplayType == ReplayType.kThirdUmpireStumping)
        {
            GameManager.Instance.SetTimeScale(0.1f);
            GamePlay.m_ReplayCameraController.Cuts.ShowStumping();
        }
        var isInReach = MathF.Abs(RootPosition.X) <= ReachStretched;
        StretchTo(stumps, isInReach);
        SetHandsTouching(true);
        ReachFor(GamePlay.m_StumpAtBatsman);
        while (isInReach && GroundDistanceTo(target) > 0.01f)
        {
            RunTowards(target, StumpingSpeed);
            yield return Wait.Step;
        }
    }

    private void StretchTo(Vector3 stumps, bool isInReach)
    {
        var across = RootPosition.X;
        m_AnimatorController.SetBool("MirrorAnimation", across > 0);
        if (!isInReach)
        {
            ShowBallInHand(across > 0);
            Figure.Face(stumps);
            return;
        }
        Figure.Face(new Vector3(0, 0, -1));
        var reach = MathF.Abs(across);
        m_AnimatorController.Play(reach switch
        {
            <= ReachStraight => "StumpingFront",
            <= ReachDiagonal => "StumpingDiagonal",
            _ => "StumpingDiagonalStretched",
        });
        if (reach > ReachStraight)
        {
            ShowBallInHand(across <= 0);
        }
    }
}
