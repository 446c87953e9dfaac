using System.Diagnostics;
using Serilog;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;
using Sulvaret.Game;

namespace Sulvaret.Desktop;

/// <summary>Plays whole matches of computer against computer without a window, and tells their scores.</summary>
internal static class MatchCommand
{
    // Nobody looks, so frames are long; physics steps are as fine as ever.
    private const float FrameTime = 0.04f;

    // Real seconds without a ball after which a match counts as stuck.
    private const double Patience = 300;

    public static int Run(IReadOnlyList<string> words, ILogger log)
    {
        var options = new Options(words, "team", "against", "overs", "difficulty", "seed", "count", "balls!", "talk!");
        if (options.Has("talk"))
        {
            log = new LoggerConfiguration().MinimumLevel.Debug().WriteTo.Sink<ErrorStream>().CreateLogger();
        }
        var count = (int)options.Number("count", 1);
        var first = (int)options.Number("seed", 1);
        var resources = ContentFolder.Find();
        var match = new QuickMatch(options.Text("team") ?? "INDIA", options.Text("against") ?? "AUSTRALIA", (int)options.Number("overs", 5))
        {
            Difficulty = options.Text("difficulty") ?? "MEDIUM",
            IsComputerOnly = true,
        };
        var tellsBalls = options.Has("balls");
        var reports = new string[count];
        var start = Stopwatch.GetTimestamp();
        Parallel.For(0, count, new ParallelOptions { MaxDegreeOfParallelism = tellsBalls ? 1 : 4 }, i =>
        {
            reports[i] = Play(match, (ulong)(first + i), resources, log, tellsBalls);
            Console.WriteLine(reports[i]);
        });
        Console.WriteLine($"{count} matches in {Stopwatch.GetElapsedTime(start).TotalSeconds:F1} s");
        return reports.Any(report => report.Contains("STUCK", StringComparison.Ordinal)) ? 1 : 0;
    }

    private static string Play(QuickMatch match, ulong seed, ContentFolder resources, ILogger log, bool tellsBalls)
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = resources, Log = log, Seed = seed, FailsFast = true });
        using var entered = world.Enter();
        match.Start();
        var (lastBall, lastChange) = ("", 0.0);
        while (true)
        {
            world.Frame(FrameTime);
            if (GamePlayController.Existing is not { m_MatchInfo: { } info } play)
            {
                continue;
            }
            if (play.m_CutScenesController.m_CurrentCutSceneID == CutScenesController.CutSceneID.KMatchEndPlayerGreet
                || play.m_CutScenesController.m_CurrentCutSceneID == CutScenesController.CutSceneID.KPresentation)
            {
                return $"{seed,5}: {Score(info, 0)}, {Score(info, 1)}, {play.WatchdogResets} lost, {world.Clock.RealTime / 60:F0} minutes";
            }
            var ball = $"{Score(info, info.currentInningsIndex)} [{info.CurrentInnings.RunsInAOver.Trim()}]";
            if (ball != lastBall)
            {
                (lastBall, lastChange) = (ball, world.Clock.RealTime);
                if (tellsBalls)
                {
                    Console.WriteLine($"{world.Clock.RealTime,7:F1} {ball}");
                }
            }
            else if (world.Clock.RealTime > lastChange + Patience)
            {
                return $"{seed,5}: STUCK at {ball}, {play.m_BowlerController.m_BowlerDeliveryState}, ball {play.m_BallController.m_CurrentBallState},"
                    + $" scene {play.m_CutScenesController.m_CurrentCutSceneID}, wipe {play.transitionController.currentTransitionId},"
                    + $" paused {play.mb_IsGamePaused}, replay {ReplayManager.Instance.isReplay} {ReplayManager.Instance.m_ReplayType}, due {play.isReplayEnabled}";
            }
        }
    }

    private static string Score(MatchInfo info, int innings)
    {
        var data = info.inningsData[innings];
        return $"{data.TotalRuns}/{data.TeamWickets} ({data.TeamBallsFaced / 6}.{data.TeamBallsFaced % 6})";
    }
}
