using System.Diagnostics;
using Serilog;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;
using Sulvaret.Game;

namespace Sulvaret.Desktop;

/// <summary>Simulates whole tournaments without playing the matches, and prints the results.</summary>
internal static class SeasonCommand
{
    public static int Run(IReadOnlyList<string> words, ILogger log)
    {
        var options = new Options(words, ["cup", "count", "overs", "seed"]);
        var (count, overs) = (options.Whole("count", 100), options.Whole("overs", 5, most: 50));
        using var world = GameWorld.Create(new WorldOptions { Resources = ContentFolder.Find(), Log = log, Seed = (ulong)options.Whole("seed", 1, least: 0) });
        using var entered = world.Enter();
        var chosen = options.Text("cup") is { } name ? [Find(name)] : GameDataReader.Instance.getTournamentConfig;
        var start = Stopwatch.GetTimestamp();
        var isSound = true;
        foreach (var cup in chosen)
        {
            var seasons = new SimulatedSeasons(cup.ID, overs);
            seasons.Play(count);
            Console.WriteLine(seasons);
            isSound &= seasons.Faults.Count == 0;
        }
        Console.WriteLine($"{count * chosen.Count} seasons in {Stopwatch.GetElapsedTime(start).TotalSeconds:F1} s");
        return isSound ? 0 : 1;
    }

    public static GameDataReader.TournamentConfig Find(string name)
    {
        var cups = GameDataReader.Instance.getTournamentConfig;
        return cups.FirstOrDefault(cup => cup.name.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw new UsageException($"There is no cup called \"{name}\". Choose one of: {string.Join(", ", cups.Select(static cup => cup.name))}");
    }
}
