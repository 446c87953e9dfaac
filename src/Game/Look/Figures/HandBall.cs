using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>
/// A hand of a man in the field, and the ball as he holds it. It goes with his motion until it has to be somewhere at
/// some time; whoever draws him brings the drawn hand to the same place.
/// </summary>
public sealed class HandBall : Component
{
    // Seconds for the way there when there is time, at the place, and back.
    private const float Rise = 0.24f;
    private const float Stay = 0.1f;
    private const float Fall = 0.3f;

    private float rise = Rise;
    private Vector3? held;

    /// <summary>The ball shows in this hand.</summary>
    public bool IsShown { get; set; }

    /// <summary>Feels the ball and the stumps, for those who need it; off unless a take does.</summary>
    public SphereCollider Touch { get; private set; } = null!;

    /// <summary>Where the hand has to be, in the world; none while it only goes with the man's motion.</summary>
    public Vector3? Target { get; private set; }

    /// <summary>When, in game time.</summary>
    public double TargetTime { get; private set; }

    /// <summary>Somebody may ask where it is.</summary>
    internal bool IsNeeded => IsShown || Target is not null || Touch is { Enabled: true };

    protected override void OnCreated() => Touch = GetComponent<SphereCollider>()!;

    public void ReachFor(Vector3 place, float seconds)
    {
        // On the way already it goes on from there.
        rise = Target is null ? Math.Clamp(seconds, 0.02f, Rise) : Rise;
        (Target, held) = (place, null);
        TargetTime = World.Clock.Time + seconds;
    }

    public void Rest() => Target = null;

    /// <summary>One physics step: with the motion, and to the target and back.</summary>
    /// <param name="palm">Where the motion has it, in the man's frame.</param>
    internal void Follow(Vector3 palm)
    {
        if (Target is not { } target)
        {
            Transform.LocalPosition = palm;
            return;
        }
        var late = (float)(World.Clock.Time - TargetTime);
        if (late >= 0)
        {
            // From the take on the ball goes with the man.
            held ??= Transform.Parent!.InversePoint(target);
            Target = target = Transform.Parent!.Point(held.Value);
        }
        if (late > Stay + Fall)
        {
            Target = null;
        }
        var share = Math.Clamp(late <= 0 ? 1 + (late / rise) : 1 - ((late - Stay) / Fall), 0, 1);
        share *= share * (3 - (2 * share));
        Transform.Position = Vector3.Lerp(Transform.Parent!.Point(palm), target, share);
    }
}
