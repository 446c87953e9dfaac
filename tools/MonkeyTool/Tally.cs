using System.Collections.Concurrent;
using System.Text;

namespace Sulvaret.MonkeyTool;

/// <summary>What all runs have found and seen. Each kind of failure is printed in full the first time it occurs.</summary>
internal sealed class Tally
{
    private readonly ConcurrentDictionary<string, ConcurrentQueue<string>> failures = new();
    private readonly ConcurrentDictionary<(Sighting Kind, string What), int> seen = new();
    private long secondsPlayed;

    public bool HasFailures => !failures.IsEmpty;

    public void Fail(string what, string where, string details)
    {
        if (failures.TryAdd(what, new ConcurrentQueue<string>([where])))
        {
            Console.WriteLine($"\n!! {what}\n   {where}\n{details}");
        }
        else
        {
            failures[what].Enqueue(where);
        }
    }

    public void Count(Sighting kind, string what) => seen.AddOrUpdate((kind, what), 1, static (_, before) => before + 1);

    public void AddPlayTime(double seconds) => Interlocked.Add(ref secondsPlayed, (long)seconds);

    public SortedDictionary<string, int> Counts(Sighting kind) =>
        new(seen.Where(entry => entry.Key.Kind == kind).ToDictionary(static entry => entry.Key.What, static entry => entry.Value), StringComparer.Ordinal);

    public string Summary()
    {
        var text = new StringBuilder();
        foreach (var (what, cases) in failures.OrderBy(static failure => failure.Key))
        {
            text.AppendLine($"{cases.Count,4} x {what}\n         {string.Join("\n         ", cases.Take(3))}");
        }
        foreach (var (what, _) in Counts(Sighting.CutOffText))
        {
            text.AppendLine($"Cut off on {what}");
        }
        var events = Counts(Sighting.Event);
        int CountOf(string prefix) => events.Where(one => one.Key.StartsWith(prefix, StringComparison.Ordinal)).Sum(static one => one.Value);
        return text.Append($"The monkey played for {secondsPlayed / 3600f:F1} hours, finished {CountOf("match ended")} matches and {CountOf("cup ended")} cups, ")
            .Append($"killed the game {CountOf("killed")} times and met {failures.Values.Sum(static cases => cases.Count)} failures.").ToString();
    }
}
