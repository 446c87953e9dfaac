namespace Sulvaret.Engine.Timing;

/// <summary>A running timed sequence. Stopping it from its own code lets the current step finish.</summary>
public sealed class SequenceHandle
{
    internal SequenceHandle(IEnumerator<Wait> steps, Segment segment, string? tag, object? owner) =>
        (Steps, Segment, Tag, Owner) = (steps, segment, tag, owner);

    public bool IsRunning { get; private set; } = true;

    /// <summary>True if the sequence ended with an exception, which has been logged.</summary>
    public bool HasFailed { get; internal set; }

    public string? Tag { get; }

    internal IEnumerator<Wait> Steps { get; }

    internal Segment Segment { get; }

    internal object? Owner { get; }

    internal Wait Waiting { get; set; }

    internal double TimeLeft { get; set; }

    public void Stop() => IsRunning = false;
}
