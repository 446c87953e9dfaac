using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>How long each stage of a frame takes, and what it drew.</summary>
public sealed class FrameTimes
{
    private const double Smoothing = 0.05;

    private readonly List<Stage> stages = [];
    private long last;
    private int at;
    private GL? gl;

    /// <summary>
    /// Waits for the GPU after each stage. This gives accurate times per stage but slows the frame a little.
    /// </summary>
    public bool IsExact { get; set; }

    public IReadOnlyList<Stage> Stages => stages;

    public int DrawCalls { get; internal set; }

    public int Triangles { get; internal set; }

    internal void Begin(GL api)
    {
        gl = api;
        at = 0;
        DrawCalls = Triangles = 0;
        last = Stopwatch.GetTimestamp();
    }

    /// <summary>Ends a stage. If it runs several times in a frame (once per camera), the times are added up.</summary>
    internal void End(string stage)
    {
        if (IsExact)
        {
            gl!.Finish();
        }
        var now = Stopwatch.GetTimestamp();
        Find(stage).Current += Stopwatch.GetElapsedTime(last, now).TotalMilliseconds;
        last = now;
    }

    internal void EndFrame()
    {
        foreach (var stage in stages)
        {
            stage.Least = Math.Min(stage.Least, stage.Current);
            stage.Milliseconds += (stage.Current - stage.Milliseconds) * Smoothing;
            stage.Current = 0;
        }
    }

    private Stage Find(string name)
    {
        // Stages come in the same order in each frame, so the next one is nearly always the right one.
        for (var i = 0; i < stages.Count; i++)
        {
            var stage = stages[(at + i) % stages.Count];
            if (stage.Name == name)
            {
                at = (at + i + 1) % stages.Count;
                return stage;
            }
        }
        var added = new Stage(name);
        stages.Add(added);
        return added;
    }

    public sealed class Stage(string name)
    {
        public string Name { get; } = name;

        /// <summary>Time per frame, smoothed.</summary>
        public double Milliseconds { get; internal set; }

        /// <summary>The shortest time in any frame, which filters out interference from other programs.</summary>
        public double Least { get; set; } = double.PositiveInfinity;

        internal double Current { get; set; }
    }
}
