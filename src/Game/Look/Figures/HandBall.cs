using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>
/// A player's simulated hand, and the ball when it is held. It follows the animation unless it has a target to reach by a given time. The
/// drawn hand is moved to match.
/// </summary>
public sealed class HandBall : Component
{
    // Seconds to reach the target (if time allows), to stay there and to return.
    private const float Rise = 0.24f;
    private const float Stay = 0.1f;
    private const float Fall = 0.3f;

    private float rise = Rise;
    private Vector3? held;

    /// <summary>True if the ball is visible in this hand.</summary>
    public bool IsShown { get; set; }

    /// <summary>Detects contact with the ball and the stumps. Disabled except during a take.</summary>
    public SphereCollider Touch { get; private set; } = null!;

    /// <summary>The target in world space, or null while the hand follows the animation.</summary>
    public Vector3? Target { get; private set; }

    /// <summary>The game time at which the hand must reach the target.</summary>
    public double TargetTime { get; private set; }

    /// <summary>True if the hand's position needs to be kept up to date.</summary>
    internal bool IsNeeded => IsShown || Target is not null || Touch is { Enabled: true };

    protected override void OnCreated() => Touch = GetComponent<SphereCollider>()!;

    public void ReachFor(Vector3 place, float seconds)
    {
        // A hand that is already reaching continues from where it is.
        rise = Target is null ? Math.Clamp(seconds, 0.02f, Rise) : Rise;
        (Target, held) = (place, null);
        TargetTime = World.Clock.Time + seconds;
    }

    public void Rest() => Target = null;

    /// <summary>Advances one physics step, following the animation or moving to the target and back.</summary>
    /// <param name="palm">The animated palm position, in the player's local space.</param>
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
            // After the take, the ball moves with the player.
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
