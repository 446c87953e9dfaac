namespace Sulvaret.Engine.Animation;

/// <summary>A state in an animator's state machine: the clip it plays and the state that follows.</summary>
public sealed record AnimationState(string Name, AnimationClip Clip)
{
    public float Speed { get; init; } = 1;

    /// <summary>The state entered when the clip ends; null holds the last pose.</summary>
    public string? Next { get; init; }

    /// <summary>The normalised time at which <see cref="Next"/> is entered.</summary>
    public float NextAt { get; init; } = 1;

    /// <summary>When to mirror the clip; null never mirrors it.</summary>
    public MirrorRule? Mirror { get; init; }

    /// <summary>Triggers whose target state is overridden while in this state.</summary>
    public IReadOnlyDictionary<string, string>? OwnTriggers { get; init; }

    public int Hash { get; } = HashOf(Name);

    /// <summary>Stable across machines and runs, so it is safe to store in recordings.</summary>
    public static int HashOf(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
        {
            hash = (hash ^ letter) * 16777619;
        }
        return (int)hash;
    }
}
