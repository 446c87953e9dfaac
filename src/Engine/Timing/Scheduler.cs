/*
 * Steps iterators through three lists, one per Segment. Start advances a new sequence once and
 * lists it only if it is still running; each Run then asks IsDue about the listed ones and
 * advances those whose wait is over. Stopping merely clears IsRunning, and Run drops stopped
 * sequences after its loop, so positions in the list hold while steps execute and a step may
 * itself start or stop sequences.
 */
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Timing;

/// <summary>
/// Runs timed sequences: iterators that yield what they are waiting for. A new sequence runs immediately up to its
/// first wait. Sequences that share a tag can be stopped together.
/// </summary>
public sealed class Scheduler
{
    private readonly World world;
    /// <summary>
    /// Indexed by the numeric value of Segment, so a new segment needs another list here.
    /// </summary>
    private readonly List<SequenceHandle>[] running = [[], [], []];

    internal Scheduler(World world) => this.world = world;

    public SequenceHandle Start(
        IEnumerator<Wait> steps, Segment segment = Segment.Frame, string? tag = null, object? owner = null)
    {
        var sequence = new SequenceHandle(steps, segment, tag, owner);
        Advance(sequence);
        if (sequence.IsRunning)
        {
            running[(int)segment].Add(sequence);
        }
        return sequence;
    }

    /// <summary>Runs one action after some game time.</summary>
    public SequenceHandle After(float seconds, Action action, string? tag = null, Segment segment = Segment.Frame)
    {
        return Start(Steps(), segment, tag);

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    public void Stop(string tag) => StopWhere(sequence => sequence.Tag == tag);

    /// <summary>
    /// Compares by reference, so an owner's own Equals plays no part.
    /// </summary>
    public void StopOwnedBy(object owner) => StopWhere(sequence => ReferenceEquals(sequence.Owner, owner));

    public void StopAll() => StopWhere(static _ => true);

    private void StopWhere(Predicate<SequenceHandle> match)
    {
        foreach (var segment in running)
        {
            foreach (var sequence in segment)
            {
                if (match(sequence))
                {
                    sequence.Stop();
                }
            }
        }
    }

    internal void Run(Segment segment, float gameSeconds)
    {
        var sequences = running[(int)segment];
        // Sequences started by a step are appended beyond this count and are first checked in the
        // next Run.
        var count = sequences.Count;
        for (var i = 0; i < count; i++)
        {
            var sequence = sequences[i];
            if (sequence.IsRunning && IsDue(sequence, gameSeconds))
            {
                Advance(sequence);
            }
        }
        sequences.RemoveAll(static sequence => !sequence.IsRunning);
    }

    private bool IsDue(SequenceHandle sequence, float gameSeconds)
    {
        switch (sequence.Waiting.Kind)
        {
            case WaitKind.GameTime:
                sequence.TimeLeft -= gameSeconds;
                // Time must have passed, so that even Wait.Seconds(0) holds while the game stands
                // still. With 0.008 seconds per run, a wait of 0.02 leaves 0.012, then 0.004, then
                // -0.004, and ends on the third run.
                return sequence.TimeLeft <= 0 && gameSeconds > 0;
            case WaitKind.RealTime:
                // Several physics steps can fall into one frame, so each counts its own 0.008 real
                // seconds; subtracting the frame's length every time would end the wait too early.
                sequence.TimeLeft -= sequence.Segment == Segment.Physics ? Clock.StepAtFullScale : world.Clock.RealFrameTime;
                return sequence.TimeLeft <= 0;
            case WaitKind.Sequence:
                return !sequence.Waiting.Sequence!.IsRunning;
            case WaitKind.Condition:
                return sequence.Waiting.Condition!();
            default:
                return true;
        }
    }

    private void Advance(SequenceHandle sequence)
    {
        try
        {
            if (!sequence.Steps.MoveNext())
            {
                sequence.Stop();
                return;
            }
        }
        catch (Exception failure) when (!world.FailsFast)
        {
            // One broken effect must not end the match. Anything waiting for this sequence continues.
            world.Log.Error(failure, "A timed sequence failed ({Tag})", sequence.Tag);
            sequence.HasFailed = true;
            sequence.Stop();
            return;
        }
        // This also runs after a step that stopped its own sequence, but IsRunning stays false, so
        // the new wait is not acted on.
        sequence.Waiting = sequence.Steps.Current;
        // Each wait starts from its full duration; time by which the last one overshot is not
        // carried over.
        sequence.TimeLeft = sequence.Waiting.Duration;
    }
}
