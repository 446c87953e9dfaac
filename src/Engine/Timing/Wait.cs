namespace Sulvaret.Engine.Timing;

/// <summary>What a timed sequence waits for before its next step.</summary>
public readonly struct Wait
{
    private Wait(WaitKind kind, float seconds = 0, SequenceHandle? sequence = null, Func<bool>? condition = null) =>
        (Kind, Duration, Sequence, Condition) = (kind, seconds, sequence, condition);

    /// <summary>The next step of the sequence's own segment.</summary>
    public static Wait Step => default;

    /// <summary>Game time; stands still while the time scale is 0.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.GameTime, seconds);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealTime, seconds);

    public static Wait For(SequenceHandle sequence) => new(WaitKind.Sequence, sequence: sequence);

    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, condition: condition);

    internal WaitKind Kind { get; }

    internal float Duration { get; }

    internal SequenceHandle? Sequence { get; }

    internal Func<bool>? Condition { get; }
}
