using System.Diagnostics.CodeAnalysis;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>A cache of GPU resources that drops any entry that has not been used for a while.</summary>
internal sealed class AgeingCache<TThing, TMade>(Action<TMade> drop)
    where TThing : class
{
    private const int FramesUntilDropped = 1200;
    private const int FramesBetweenSweeps = 300;

    private readonly Dictionary<TThing, Entry> entries = [];
    private readonly List<TThing> stale = [];
    private int frame;

    public bool TryGet(TThing thing, [MaybeNullWhen(false)] out TMade made)
    {
        if (!entries.TryGetValue(thing, out var entry))
        {
            made = default;
            return false;
        }
        entry.LastUsed = frame;
        made = entry.Made;
        return true;
    }

    public void Set(TThing thing, TMade made) => entries[thing] = new Entry { Made = made, LastUsed = frame };

    public void BeginFrame()
    {
        if (++frame % FramesBetweenSweeps != 0)
        {
            return;
        }
        foreach (var (thing, entry) in entries)
        {
            if (frame - entry.LastUsed > FramesUntilDropped)
            {
                stale.Add(thing);
            }
        }
        foreach (var thing in stale)
        {
            drop(entries[thing].Made);
            entries.Remove(thing);
        }
        stale.Clear();
    }

    public void Clear()
    {
        foreach (var entry in entries.Values)
        {
            drop(entry.Made);
        }
        entries.Clear();
    }

    private sealed class Entry
    {
        public required TMade Made { get; init; }

        public int LastUsed { get; set; }
    }
}
