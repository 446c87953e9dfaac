using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>
/// Bat, pads and trunk of a batsman along his motions: what the simulation needs of a pose, without making one in every
/// step. A stroke that reaches for its ball gets a track of its own as it begins.
/// </summary>
public sealed class BattingTracks(Animator animator)
{
    // How far the hands can follow from the clip's own contact.
    private const float WidestReach = 0.45f;
    private const float HighestReach = 0.3f;
    private const float LowestReach = -0.15f;

    // Animator values: the parts of a <see cref="StrokeReach"/>.
    private const string ReachOff = "ReachOff";
    private const string ReachUp = "ReachUp";
    private const string StepOff = "StepOff";

    private readonly ActorMotions motions = ActorMotions.Batsman(animator.World.Resources);
    private PoseTrack? reaching;
    private (AnimationState State, StrokeReach Reach) reachingFor;

    /// <summary>The pose at the animator's present moment, mirrored as its state says.</summary>
    public BattingPose Now()
    {
        var body = Track().At(animator.StateTime, animator.IsMirrored);
        return new BattingPose(
            body[PoseTrack.Part.Bat], body[PoseTrack.Part.Spine],
            body[PoseTrack.Part.LeftThigh], body[PoseTrack.Part.RightThigh],
            body[PoseTrack.Part.LeftShin], body[PoseTrack.Part.RightShin],
            body[PoseTrack.Part.LeftFoot], body[PoseTrack.Part.RightFoot]);
    }

    /// <summary>The bat some seconds from now, if his state does not change, in the frame that the striker's object has now.</summary>
    public Pose BatAfter(float seconds)
    {
        var (now, then) = (animator.StateTime, animator.StateTime + (seconds * animator.Speed * animator.State.Speed));
        var bat = Track().At(PoseTrack.Part.Bat, then, animator.IsMirrored);
        return bat with { Position = bat.Position + Travelled(animator, animator.State, then) - Travelled(animator, animator.State, now) };
    }

    /// <summary>Lets a shot that is about to begin meet the ball where it will pass, as far as he can stretch.</summary>
    /// <param name="ball">In the frame of the striker's object.</param>
    /// <param name="swing">In the same frame, where he swings the bat: at the ball unless he misreads it.</param>
    public static void Reach(Animator animator, AnimationState shot, Vector3 ball, Vector3 swing)
    {
        var contact = Contact(animator, shot);
        animator.SetFloat(ReachOff, Math.Clamp(swing.Z - contact.Z, -WidestReach, WidestReach));
        animator.SetFloat(ReachUp, Math.Clamp(swing.Y - contact.Y, LowestReach, HighestReach));
        animator.SetFloat(StepOff, Math.Clamp(ball.Z - contact.Z, -WidestReach, WidestReach));
    }

    /// <summary>Where the middle of the blade is when a shot meets the ball without reaching, in the frame of the striker's object.</summary>
    public static Vector3 Contact(Animator animator, AnimationState shot)
    {
        var motions = ActorMotions.Batsman(animator.World.Resources);
        var hit = motions.Of(shot).Hit ?? 0;
        return motions.TrackOf(shot).At(PoseTrack.Part.Bat, hit, animator.IsMirrored).Position + Travelled(animator, shot, hit);
    }

    /// <summary>How far a state has carried the man's object after some seconds, in the frame that the object had before.</summary>
    public static Vector3 Travelled(Animator animator, AnimationState state, float time)
    {
        var way = state.Clip.RootAt(time / state.Clip.Length);
        return animator.IsMirrored ? way with { X = -way.X } : way;
    }

    internal static StrokeReach ReachOf(Animator animator) =>
        new(animator.GetFloat(ReachOff), animator.GetFloat(ReachUp), animator.GetFloat(StepOff));

    private PoseTrack Track()
    {
        var (state, reach) = (animator.State, ReachOf(animator));
        var motion = motions.Of(state);
        if (motion.Hit is null || reach == default)
        {
            return motions.TrackOf(state);
        }
        if (reaching is null || reachingFor != (state, reach))
        {
            (reaching, reachingFor) = (new PoseTrack(motion, state.Clip, reach), (state, reach));
        }
        return reaching;
    }
}
