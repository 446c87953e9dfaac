using System.Diagnostics;
using Serilog;

namespace Sulvaret.Desktop;

/// <summary>Benchmarks a view: frame time, overall and per stage, and physics speed.</summary>
internal static class BenchCommand
{
    private const int WarmUpFrames = 40;
    private const float FrameTime = 1f / 60;

    public static int Run(IReadOnlyList<string> words, ILogger log)
    {
        var options = new Options(words, "frames", "size", "quality", "view", "time", "slow");
        var view = options.Text("view") ?? Game.Catalogue.Views[0].Name;
        var (width, height) = options.Size("size", 1280, 720);
        var quality = Stage.QualityOf(options.Text("quality") ?? "lean");
        var frames = options.Whole("frames", 100);
        using var stage = new Stage(view, width, height, quality, 1, log, isLive: true);
        stage.Advance(options.Number("time", 0, least: 0));
        Console.WriteLine($"{view}, {width}x{height}, {quality.Name} quality");
        if (options.Text("slow") is not null)
        {
            ListSlowFrames(stage, frames, options.Number("slow", 20, least: 0));
            return 0;
        }
        MeasureFrames(stage, frames);
        MeasureSteps(stage, frames * 10);
        return 0;
    }

    private static void MeasureFrames(Stage stage, int frames)
    {
        var times = new double[frames];
        var garbage = new long[frames];
        var busy = TimeSpan.Zero;
        for (var i = -WarmUpFrames; i < frames; i++)
        {
            if (i == 0)
            {
                busy = Environment.CpuUsage.TotalTime;
            }
            var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            stage.World.Frame(FrameTime);
            stage.Window.Draw(stage.World);
            stage.Window.Finish();
            if (i >= 0)
            {
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                garbage[i] = GC.GetAllocatedBytesForCurrentThread() - allocated;
            }
        }
        // CPU time is more reliable than wall-clock time on a shared machine.
        busy = (Environment.CpuUsage.TotalTime - busy) / frames;
        Array.Sort(garbage);
        Array.Sort(times);
        Console.WriteLine(
            $"frame        {times[frames / 2],7:F1} ms, fastest {times[0]:F1} ms, 95th percentile {times[frames * 19 / 20]:F1} ms,"
            + $" {busy.TotalMilliseconds:F1} ms of CPU time, {garbage[frames / 2]} bytes allocated (median), {garbage.Sum() / frames} (mean)");

        var seen = stage.Window.Renderer.Times;
        seen.IsExact = true;
        foreach (var part in seen.Stages)
        {
            part.Least = double.PositiveInfinity;
        }
        for (var i = 0; i < frames; i++)
        {
            stage.World.Frame(FrameTime);
            stage.Window.Draw(stage.World);
        }
        foreach (var part in seen.Stages)
        {
            Console.WriteLine($"  {part.Name,-10} {part.Least,7:F1} ms");
        }
        Console.WriteLine($"  {seen.DrawCalls} draw calls, {seen.Triangles} triangles");
    }

    /// <summary>
    /// Lists stutters: frames that use more CPU time than those just before them. Wall-clock time would also flag
    /// frames that other programs slowed down.
    /// </summary>
    private static void ListSlowFrames(Stage stage, int frames, float milliseconds)
    {
        const int recent = 15;
        var (last, sorted) = (new double[recent], new double[recent]);
        for (var i = 0; i < frames; i++)
        {
            var (busy, pauses, start) = (Environment.CpuUsage.TotalTime, GC.GetTotalPauseDuration(), Stopwatch.GetTimestamp());
            stage.World.Frame(FrameTime);
            var played = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            stage.Window.Draw(stage.World);
            stage.Window.Finish();
            var whole = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            var now = (Environment.CpuUsage.TotalTime - busy).TotalMilliseconds;
            last.CopyTo(sorted, 0);
            Array.Sort(sorted);
            var more = now - sorted[recent / 2];
            if (i >= recent && more > milliseconds)
            {
                var pause = (GC.GetTotalPauseDuration() - pauses).TotalMilliseconds;
                Console.WriteLine(
                    $"at {stage.Time,8:F2} s {more,7:F1} ms more than usual; game {played:F1}, drawing {whole - played:F1}, including {pause:F1} of garbage collection");
            }
            last[i % recent] = now;
        }
    }

    private static void MeasureSteps(Stage stage, int frames)
    {
        var (steps, start) = (stage.World.Clock.PhysicsStepCount, Stopwatch.GetTimestamp());
        for (var i = 0; i < frames; i++)
        {
            stage.World.Frame(FrameTime);
        }
        var perSecond = (stage.World.Clock.PhysicsStepCount - steps) / Stopwatch.GetElapsedTime(start).TotalSeconds;
        Console.WriteLine($"physics      {perSecond:F0} steps per second, {perSecond / 125:F0} times real time");
    }
}
