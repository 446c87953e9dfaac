using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>
/// Gives the simulation a batsman's bat, pads and torso without solving a full pose on every step. A shot that reaches for the ball gets
/// its own track when it starts.
/// </summary>
public sealed class BattingTracks(Animator animator)
{
    // How far the hands can move from the clip's contact point.
    private const float WidestReach = 0.45f;
    private const float HighestReach = 0.3f;
    private const float LowestReach = -0.15f;

    // Animator parameters that hold a <see cref="StrokeReach"/>.
    private const string ReachOff = "ReachOff";
    private const string ReachUp = "ReachUp";
    private const string StepOff = "StepOff";

    private readonly ActorMotions motions = ActorMotions.Batsman(animator.World.Resources);
    private PoseTrack? reaching;
    private (AnimationState State, StrokeReach Reach) reachingFor;

    /// <summary>The pose at the animator's current time, mirrored if the state is.</summary>
    public BattingPose Now()
    {
        var body = Track().At(animator.StateTime, animator.IsMirrored);
        return new BattingPose(
            body[PoseTrack.Part.Bat], body[PoseTrack.Part.Spine],
            body[PoseTrack.Part.LeftThigh], body[PoseTrack.Part.RightThigh],
            body[PoseTrack.Part.LeftShin], body[PoseTrack.Part.RightShin],
            body[PoseTrack.Part.LeftFoot], body[PoseTrack.Part.RightFoot]);
    }

    /// <summary>Predicts the bat's pose in the striker's current local space, assuming that the state doesn't change.</summary>
    public Pose BatAfter(float seconds)
    {
        var (now, then) = (animator.StateTime, animator.StateTime + (seconds * animator.Speed * animator.State.Speed));
        var bat = Track().At(PoseTrack.Part.Bat, then, animator.IsMirrored);
        return bat with { Position = bat.Position + Travelled(animator, animator.State, then) - Travelled(animator, animator.State, now) };
    }

    /// <summary>Adjusts a shot that is about to start so that it meets the ball, within the batsman's reach.</summary>
    /// <param name="ball">Where the ball will pass, in the striker's local space.</param>
    /// <param name="swing">Where the bat is aimed, in the same space. It differs from the ball's position if he misreads the delivery.</param>
    public static void Reach(Animator animator, AnimationState shot, Vector3 ball, Vector3 swing)
    {
        var contact = Contact(animator, shot);
        animator.SetFloat(ReachOff, Math.Clamp(swing.Z - contact.Z, -WidestReach, WidestReach));
        animator.SetFloat(ReachUp, Math.Clamp(swing.Y - contact.Y, LowestReach, HighestReach));
        animator.SetFloat(StepOff, Math.Clamp(ball.Z - contact.Z, -WidestReach, WidestReach));
    }

    /// <summary>The centre of the blade at an unadjusted shot's moment of contact, in the striker's local space.</summary>
    public static Vector3 Contact(Animator animator, AnimationState shot)
    {
        var motions = ActorMotions.Batsman(animator.World.Resources);
        var hit = motions.Of(shot).Hit ?? 0;
        return motions.TrackOf(shot).At(PoseTrack.Part.Bat, hit, animator.IsMirrored).Position + Travelled(animator, shot, hit);
    }

    /// <summary>The state's root motion up to the given time, in the object's starting space.</summary>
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
