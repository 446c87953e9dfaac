using BattingStatus = Sulvaret.Game.BatsmanController.BattingStatus;
using Signal = Sulvaret.Game.UmpireController.UmpireSignal;

namespace Sulvaret.Game;

// The ball at the stumps: bowled, played on, or thrown down.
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

    /// <summary>The striker's wicket is hit: bowled, played on, or saved by a no-ball or free hit.</summary>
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
            // Off a man who offered no stroke: the umpire has called already, and nobody is out any more.
            return;
        }
        if (!IsReplay)
        {
            Replay.setWicketCollidedPoint(Transform.Position);
        }
        Match.CelebrateWicket(null);
        if (IsReplay)
        {
            // Judged before; the umpires only end the replay.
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
            Commentary.CommentaryOnBowled();
            Batsmen.SetBatsmanOutEvent(BattingStatus.kBowled);
            Signals([Signal.kOut], BattingStatus.kBowled, 2);
        }
    }
}
