namespace Sulvaret.Engine.Animation;

/// <summary>A state of an animator's machine: the clip that plays in it and what follows.</summary>
public sealed record AnimationState(string Name, AnimationClip Clip)
{
    public float Speed { get; init; } = 1;

    /// <summary>The state entered when the clip has ended; none holds its last pose.</summary>
    public string? Next { get; init; }

    /// <summary>Share of the clip after which <see cref="Next"/> begins.</summary>
    public float NextAt { get; init; } = 1;

    /// <summary>Plays left for right when it says so; none never does.</summary>
    public MirrorRule? Mirror { get; init; }

    /// <summary>Triggers that lead elsewhere from this state than from any other.</summary>
    public IReadOnlyDictionary<string, string>? OwnTriggers { get; init; }

    public int Hash { get; } = HashOf(Name);

    /// <summary>The same on every machine and in every run, so that records may hold it.</summary>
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
