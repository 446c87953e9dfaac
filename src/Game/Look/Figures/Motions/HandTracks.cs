using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>The palm positions of a keeper, bowler or fielder, in his local space.</summary>
public static class HandTracks
{
    /// <param name="motions">The motions whose controller the animator is playing.</param>
    public static (Vector3 Left, Vector3 Right) At(ActorMotions motions, Animator animator)
    {
        var body = motions.TrackOf(animator.State).At(animator.StateTime, animator.IsMirrored);
        return (body.PlaceOf(PoseTrack.Part.LeftPalm), body.PlaceOf(PoseTrack.Part.RightPalm));
    }
}
