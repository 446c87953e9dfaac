using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>Where a keeper's, bowler's or fielder's palms are, in the frame of his object.</summary>
public static class HandTracks
{
    /// <param name="motions">Those whose controller the animator plays.</param>
    public static (Vector3 Left, Vector3 Right) At(ActorMotions motions, Animator animator)
    {
        var body = motions.TrackOf(animator.State).At(animator.StateTime, animator.IsMirrored);
        return (body.PlaceOf(PoseTrack.Part.LeftPalm), body.PlaceOf(PoseTrack.Part.RightPalm));
    }
}
