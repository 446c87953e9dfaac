using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>Bat, pads and trunk along every batting motion: what the simulation needs of a pose, without making one.</summary>
public static class BattingTracks
{
    /// <summary>Animator values: metres by which a shot's contact is moved to the off side and up, to where the ball is.</summary>
    public const string ReachOff = "ReachOff";
    public const string ReachUp = "ReachUp";

    /// <summary>The pose at the animator's present moment, mirrored as its state says.</summary>
    public static BattingPose At(Animator animator)
    {
        var motions = ActorMotions.Batsman(animator.World.Resources);
        var pose = PlainAt(animator, motions);
        if (motions.Of(animator.State).Hit is not { } hit)
        {
            return pose;
        }
        // The striker's object looks to the off side.
        var reach = new Vector3(0, animator.GetFloat(ReachUp), animator.GetFloat(ReachOff));
        return pose with { Bat = pose.Bat with { Position = pose.Bat.Position + (reach * StateMotion.ReachAt(animator.StateTime, hit)) } };
    }

    /// <summary>The middle of the blade when a state's bat meets the ball, before any reaching.</summary>
    public static Vector3 ContactOf(Animator animator, AnimationState state)
    {
        var motions = ActorMotions.Batsman(animator.World.Resources);
        return motions.TrackOf(state).At(PoseTrack.Part.Bat, motions.Of(state).Hit ?? 0, isMirrored: false).Position;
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
