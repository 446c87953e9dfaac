/*
 * Keeps calls with absolute due times on the game clock, and Advance makes those that have come
 * due. Cancel only flags entries, and Advance removes them after its loop, so a called method may
 * add or cancel timers.
 */
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Timing;

/// <summary>Delayed and repeating calls to components' methods, in game time. They fire even on inactive objects.</summary>
internal sealed class TimerList(World world)
{
    private readonly List<Entry> entries = [];

    public void Add(Component owner, Action method, float seconds, float repeatEvery) =>
        entries.Add(new Entry(owner, method, world.Clock.Time + seconds, repeatEvery));

    public void Cancel(Component owner, Action? method)
    {
        foreach (var entry in entries)
        {
            // A null method cancels all of the owner's timers.
            if (entry.Owner == owner && (method is null || entry.Method == method))
            {
                entry.IsCancelled = true;
            }
        }
    }

    public void Advance(float gameSeconds)
    {
        if (gameSeconds <= 0 || entries.Count == 0)
        {
            return;
        }
        // Timers added by a called method lie beyond this count and wait for the next Advance.
        var count = entries.Count;
        for (var i = 0; i < count; i++)
        {
            var entry = entries[i];
            // Catches up on missed repeats: due at 1.00 and repeating every 0.03, an entry fires
            // three times at clock time 1.07 and is next due at 1.09.
            while (!entry.IsCancelled && entry.DueAt <= world.Clock.Time)
            {
                // Both values are set before the call; setting IsCancelled afterwards would undo a
                // repeating method's cancelling of its own timer.
                entry.DueAt += entry.RepeatEvery;
                entry.IsCancelled = entry.RepeatEvery <= 0;
                entry.Method();
            }
        }
        entries.RemoveAll(static entry => entry.IsCancelled);
    }

    private sealed class Entry(Component owner, Action method, double dueAt, float repeatEvery)
    {
        public Component Owner { get; } = owner;

        public Action Method { get; } = method;

        public float RepeatEvery { get; } = repeatEvery;

        public double DueAt { get; set; } = dueAt;

        public bool IsCancelled { get; set; }
    }
}
