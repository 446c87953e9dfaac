using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>Where a keeper's, bowler's or fielder's palms are, in the frame of his object.</summary>
public static class HandTracks
{
    /// <param name="motions">Those whose controller the animator plays.</param>
    public static (Vector3 Left, Vector3 Right) At(ActorMotions motions, Animator animator)
    {
        var track = motions.TrackOf(animator.State);
        var (time, isMirrored) = (animator.StateTime, animator.IsMirrored);
        return (track.At(PoseTrack.Part.LeftPalm, time, isMirrored).Position, track.At(PoseTrack.Part.RightPalm, time, isMirrored).Position);
    }
}
