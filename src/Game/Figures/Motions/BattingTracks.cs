using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Bat, pads and trunk along every batting motion: what the simulation needs of a pose, without making one.</summary>
public static class BattingTracks
{
    // How far the hands can follow from the clip's own contact.
    private const float WidestReach = 0.45f;
    private const float HighestReach = 0.3f;
    private const float LowestReach = -0.15f;

    /// <summary>Animator values: metres by which a shot's contact is moved to the off side and up, to where the ball is.</summary>
    public const string ReachOff = "ReachOff";
    public const string ReachUp = "ReachUp";

    /// <summary>The pose at the animator's present moment, mirrored as its state says.</summary>
    /// <param name="motions">The batsman's, whose controller the animator plays.</param>
    public static BattingPose At(ActorMotions motions, Animator animator)
    {
        var pose = PlainAt(animator, motions);
        if (motions.Of(animator.State).Hit is not { } hit)
        {
            return pose;
        }
        // The striker's object looks to the off side.
        var reach = new Vector3(0, animator.GetFloat(ReachUp), animator.GetFloat(ReachOff));
        var share = StateMotion.ReachAt(animator.StateTime, hit);
        var body = new Vector3(0, 0, reach.Z * share * StateMotion.BodyReach);
        var leg = new Vector3(0, 0, reach.Z * StateMotion.StepAt(animator.StateTime, hit) * StateMotion.FootReach);
        pose = pose with { Bat = Moved(pose.Bat, reach * share), Spine = Moved(pose.Spine, body) };
        return animator.IsMirrored
            ? pose with
            {
                RightThigh = Moved(pose.RightThigh, (body + leg) / 2), RightShin = Moved(pose.RightShin, leg), RightFoot = Moved(pose.RightFoot, leg),
            }
            : pose with
            {
                LeftThigh = Moved(pose.LeftThigh, (body + leg) / 2), LeftShin = Moved(pose.LeftShin, leg), LeftFoot = Moved(pose.LeftFoot, leg),
            };
    }

    private static Pose Moved(in Pose part, Vector3 way) => part with { Position = part.Position + way };

    /// <summary>Lets a shot that is about to begin meet the ball where it will pass, as far as he can stretch.</summary>
    /// <param name="ball">In the frame of the striker's object.</param>
    public static void Reach(Animator animator, AnimationState shot, Vector3 ball)
    {
        var motions = ActorMotions.Batsman(animator.World.Resources);
        var contact = motions.TrackOf(shot).At(PoseTrack.Part.Bat, motions.Of(shot).Hit ?? 0, isMirrored: false).Position;
        animator.SetFloat(ReachOff, Math.Clamp(ball.Z - contact.Z, -WidestReach, WidestReach));
        animator.SetFloat(ReachUp, Math.Clamp(ball.Y - contact.Y, LowestReach, HighestReach));
    }

    private static BattingPose PlainAt(Animator animator, ActorMotions motions)
    {
        var track = motions.TrackOf(animator.State);
        var (time, isMirrored) = (animator.StateTime, animator.IsMirrored);
        return new BattingPose(
            track.At(PoseTrack.Part.Bat, time, isMirrored), track.At(PoseTrack.Part.Spine, time, isMirrored),
            track.At(PoseTrack.Part.LeftThigh, time, isMirrored), track.At(PoseTrack.Part.RightThigh, time, isMirrored),
            track.At(PoseTrack.Part.LeftShin, time, isMirrored), track.At(PoseTrack.Part.RightShin, time, isMirrored),
            track.At(PoseTrack.Part.LeftFoot, time, isMirrored), track.At(PoseTrack.Part.RightFoot, time, isMirrored));
    }
}
