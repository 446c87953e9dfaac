using System.Collections.Immutable;
using System.Numerics;

namespace Sulvaret.Engine.Animation;

/// <summary>The timing of a motion: how long it lasts, what it reports and where it carries the man. Not its pose.</summary>
public sealed record AnimationClip(string Name, float Length)
{
    public bool Loops { get; init; }

    /// <summary>In order of time.</summary>
    public ImmutableArray<AnimationEvent> Events { get; init; } = [];

    /// <summary>Travel of the root from the clip's start in its own frame, evenly spread over its length; empty if it stays.</summary>
    public ImmutableArray<Vector3> RootPath { get; init; } = [];

    /// <param name="share">0 to 1 along the clip.</param>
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
