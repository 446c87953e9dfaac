using BattingStatus = Sulvaret.Game.BatsmanController.BattingStatus;
using Signal = Sulvaret.Game.UmpireController.UmpireSignal;

namespace Sulvaret.Game;

// The ball hitting the stumps: bowled, played on, or a direct hit.
public partial class Ball
{
    private void HitStrikersStumps()
    {
        if (!mb_HitStumps && !IsReplay)
        {
            ResolveStumpsBatsmanCollsion();
        }
    }

    private void HitBowlersStumps()
    {
        m_RigidBody.Velocity = OffTheStumps(m_RigidBody.Velocity);
        if (m_ThrowType != ThrowType.kDirectThrowAtBowlerHands)
        {
            Match.m_StumpAtBowler.PlayAnimation(Stumps.AnimationIndex.kStumping);
            Match.m_StumpAtBowler.PlayStumpLightAnimation();
            Bowler.OnStumpingEvent(false);
        }
    }

    private static Vector3 OffTheStumps(Vector3 velocity) => velocity with { Z = -velocity.Z - 1 } * 0.1f;

    /// <summary>Handles a hit on the striker's wicket: bowled, played on, or saved by a no-ball or free hit.</summary>
    public void ResolveStumpsBatsmanCollsion()
    {
        mb_HitStumps = true;
        mb_StopUpdatingFV = false;
        if (!IsNets && Cameras.currentCamType == Defines.ReplayCameraType.BattingCamera)
        {
            Cameras.ActivateCamera(Defines.ReplayCameraType.FieldViewStraight);
        }
        if (IsNets)
        {
            Sounds.PlaySoundWithFileName("bowled_normal");
        }
        else if (!IsReplay)
        {
            Sounds.PlaySoundWithFileName("bowled_92");
        }
        Match.m_StumpAtBatsman.PlayStumpLightAnimation();
        Match.m_StumpAtBatsman.PlayAnimation(FallingStump());

        if (m_CurrentBallState == CurrentBallState.InFielderView)
        {
            PlayOn();
        }
        else
        {
            m_RigidBody.Velocity = OffTheStumps(m_RigidBody.Velocity);
        }
        if (IsNets)
        {
            if (mb_HitBat)
            {
                Match.Flow.ReportLater(Ending.WicketSpared, 2);
            }
            return;
        }
        if (Bowler.mb_IsDeadBall && !IsReplay)
        {
            // It came off a batsman who offered no shot. The umpire has already called, so there is no dismissal.
            return;
        }
        if (!IsReplay)
        {
            Replay.setWicketCollidedPoint(Transform.Position);
        }
        Match.CelebrateWicket(null);
        if (IsReplay)
        {
            Commentary.CommentaryOnBowled(IsShotPlayed);
            // The decision was made live; the signal here only ends the replay.
            Signals([Signal.kOut], BattingStatus.kBowled, 2);
        }
        else
        {
            JudgeBowled();
        }
    }

    private Stumps.AnimationIndex FallingStump()
    {
        var stumps = Match.m_StumpAtBatsman.Object;
        var across = (stumps.FindChild("Cube") ?? stumps).Transform.InversePoint(Transform.Position).X;
        if (Bowler.m_BowlerStats?.type is BowlerController.BowlerType.kFast or BowlerController.BowlerType.kFastMedium)
        {
            return across switch
            {
                < -0.2f => Stumps.AnimationIndex.kBowled_RightStump_Pacer,
                > 0.2f => Stumps.AnimationIndex.kBowled_LeftStump_Pacer,
                _ => Stumps.AnimationIndex.kBowled_MiddleStump_Pacer,
            };
        }
        return across >= 0
            ? Stumps.AnimationIndex.kBowled_LeftStump_Spinner_MF_M
            : Stumps.AnimationIndex.kBowled_RightStump_Spinner_MF_M;
    }

    private void PlayOn()
    {
        m_CurrentBallState = CurrentBallState.StumpHitAfterCollision;
        if (!IsReplay)
        {
            Record.velocityAfterHittingStumps = Deflected(m_VelocityFV, 0.1f);
            Record.positionAfterHittingStumps = Transform.Position;
        }
        m_VelocityFV = Record.velocityAfterHittingStumps;
        m_PositionFV = Record.positionAfterHittingStumps;
        if (!IsNets)
        {
            Match.m_FieldingManager.OnBallCollection(null);
        }
    }

    private void JudgeBowled()
    {
        if (Bowler.mb_IsFreeHit || Bowler.mb_IsNoBall)
        {
            Match.shouldPlayReplay = true;
        }
        if (Bowler.mb_IsNoBall)
        {
            Match.Display.Call(new BallCall("NO BALL", Match.Flow.RunsOfBall));
            Commentary.PlayCommentary("BowledOnNoBall");
            Signals([Signal.kNoBall, Signal.kFreehit], BattingStatus.kNone, 3);
        }
        else if (Bowler.mb_IsFreeHit)
        {
            Commentary.PlayCommentary("BowledOnFreeHit");
            Match.Flow.ReportLater(Ending.WicketSpared, 2);
        }
        else
        {
            Sounds.PlaySpecialCrowdEffect("crowd_out_other");
            Commentary.CommentaryOnBowled(IsShotPlayed);
            Batsmen.SetBatsmanOutEvent(BattingStatus.kBowled);
            Signals([Signal.kOut], BattingStatus.kBowled, 2);
        }
    }
}
