using System.Collections.Immutable;
using System.Numerics;

namespace Sulvaret.Engine.Animation;

/// <summary>An animation's length, events and root motion. It holds no pose data.</summary>
public sealed record AnimationClip(string Name, float Length)
{
    public bool Loops { get; init; }

    /// <summary>Sorted by time.</summary>
    public ImmutableArray<AnimationEvent> Events { get; init; } = [];

    /// <summary>
    /// Offsets of the root from its starting pose, sampled evenly over the clip. Empty if the root stays still.
    /// </summary>
    public ImmutableArray<Vector3> RootPath { get; init; } = [];

    /// <param name="share">Normalised time, 0 to 1.</param>
    public Vector3 RootAt(float share)
    {
        if (RootPath.Length == 0)
        {
            return Vector3.Zero;
        }
        var at = Math.Clamp(share, 0, 1) * (RootPath.Length - 1);
        var low = (int)at;
        return low + 1 < RootPath.Length ? Vector3.Lerp(RootPath[low], RootPath[low + 1], at - low) : RootPath[^1];
    }
}
