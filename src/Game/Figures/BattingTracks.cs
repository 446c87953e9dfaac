using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>Bat, pads and trunk along every batting motion: what the simulation needs of a pose, without making one.</summary>
public static class BattingTracks
{
    /// <summary>The pose at the animator's present moment, mirrored as its state says.</summary>
    public static BattingPose At(Animator animator)
    {
        var track = ActorMotions.Batsman(animator.World.Resources).TrackOf(animator.State);
        var (time, isMirrored) = (animator.StateTime, animator.IsMirrored);
        return new BattingPose(
            track.At(PoseTrack.Part.Bat, time, isMirrored), track.At(PoseTrack.Part.Spine, time, isMirrored),
            track.At(PoseTrack.Part.LeftThigh, time, isMirrored), track.At(PoseTrack.Part.RightThigh, time, isMirrored),
            track.At(PoseTrack.Part.LeftShin, time, isMirrored), track.At(PoseTrack.Part.RightShin, time, isMirrored),
            track.At(PoseTrack.Part.LeftFoot, time, isMirrored), track.At(PoseTrack.Part.RightFoot, time, isMirrored));
    }
}
