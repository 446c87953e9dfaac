using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

// Pad contact: leg byes and lbw appeals.
public partial class Ball
{
    /// <summary>The umpire's maximum error, in metres.</summary>
    private const float Misjudged = 0.18f;

    /// <summary>Handles the ball hitting a pad.</summary>
    /// <param name="pad">Null if a replay moved the ball there.</param>
    public void ResolvePadCollision(Collider? pad)
    {
        if (!IsReplay && pad is not null)
        {
            Record.padCollisionPointClosest = pad.ClosestPoint(m_PadHitPoint);
            if (!IsNets)
            {
                Replay.setPadCollided(Record.padCollisionPointClosest);
            }
        }
        var incoming = m_CurrentBallState == CurrentBallState.InFielderView ? m_VelocityFV : FlightVelocity;
        var velocity = IsWorthAppeal() ? Deflected(FlightVelocity, KeptByPad) : OffTheStriker(FlightVelocity, KeptByPad);
        var wasWaiting = IsStrikerWaiting;
        SendIntoField(velocity);
        mb_HitPad = true;
        if (!IsReplay)
        {
            Sounds.PlaySoundWithFileName("ball_hit_pad");
        }
        mf_AngularVelocityinFV /= 2;
        if (IsNets)
        {
            FlyByBody(velocity);
            return;
        }
        if (Bowler.mb_IsFreeHit)
        {
            Match.ShowUmpireSignalOnBallCollection(1.5f, isBowlerFielding: false);
            ShowTiming();
            return;
        }
        if (IsWorthAppeal())
        {
            AppealForLegBefore();
            if (!IsReplay)
            {
                Match.Review.JudgeLegBefore(incoming);
                JudgeLegBefore(Match.Review.Evidence);
            }
        }
        else if (wasWaiting)
        {
            Bowler.mb_IsDeadBall = true;
            Match.ShowUmpireSignalOnBallCollection(DeadBallDelay, isBowlerFielding: false);
        }
        else
        {
            Bowler.mb_IsLegBye = true;
            force = 5;
            Cameras.ActivateCamera(Defines.ReplayCameraType.FieldViewStraight);
            PredictPath(activateFielder: true);
        }
        ShowTiming();
    }

    /// <summary>True if the ball didn't pitch far outside leg and would have passed close to the stumps.</summary>
    private bool IsWorthAppeal() =>
        IsInLine(m_PitchPointPosition.X, kAppealMaxDistance)
        && MathF.Abs(m_PredictedPositionAtStumps.X) <= kLegStumpMaxAppealDistance
        && m_PredictedPositionAtStumps.Y <= kStumpAppealHeight;

    private bool IsInLine(float pitched, float limit) => Batsmen.m_BatsmanOnStrikeHandType switch
    {
        BatsmanController.BatsmanHand.kRightHand => pitched <= limit,
        BatsmanController.BatsmanHand.kLeftHand => pitched >= -limit,
        _ => false,
    };

    private void AppealForLegBefore()
    {
        mb_IsLBWAppeal = true;
        var keeper = Match.m_KeeperController;
        World.Sequences.Start(keeper.PlayAnimationWithDelay(KeeperController.AnimationIndex.kAppeal_v1, 0.05f, 0), tag: keeper.SequenceTag);
        World.Sequences.Start(Bowler.PlayAnimationWithDelay(BowlerController.AnimationIndex.kAppeal_v1, 0.05f), tag: Bowler.SequenceTag);
        Match.m_FieldingManager.PlayAppealAnimation();
    }

    /// <summary>Makes the on-field decision, with some error: the umpire gets one look from 20 metres.</summary>
    private void JudgeLegBefore(ReviewEvidence evidence) =>
        mb_LBWOutOriginalDecision = evidence.Margin + (Misjudged * (World.Random.Value - World.Random.Value)) > 0
            && !(evidence.HasEdge && World.Random.Chance(ShareHeardRight));
}
