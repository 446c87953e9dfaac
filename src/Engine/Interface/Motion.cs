using System.Numerics;
using Sulvaret.Engine.Timing;

namespace Sulvaret.Engine.Interface;

/// <summary>Moves and fades elements in real time. A new animation on an element replaces the previous one.</summary>
public sealed class Motion
{
    private const float FadeWithoutMovement = 0.08f;

    private readonly Clock clock;
    private readonly List<Run> runs = [];

    internal Motion(Clock clock) => this.clock = clock;

    /// <summary>Reduced motion: elements just fade in quickly instead of moving.</summary>
    public bool IsReduced { get; set; }

    /// <summary>Slides an element in from an offset while fading it in.</summary>
    public void Enter(Element element, Vector2 from, float seconds = 0.22f, float delay = 0)
    {
        Stop(element);
        runs.Add(IsReduced
            ? new Run(element, Vector2.Zero, Vector2.Zero, 0, clock.RealTime, FadeWithoutMovement)
            : new Run(element, from, Vector2.Zero, 0, clock.RealTime + delay, seconds));
        Apply(runs[^1], 0);
    }

    /// <summary>Gives an element a brief sideways shake to show that it is waiting for the player.</summary>
    public void Shake(Element element, float distance = 12, float seconds = 0.4f)
    {
        Stop(element);
        runs.Add(IsReduced
            ? new Run(element, Vector2.Zero, Vector2.Zero, 0, clock.RealTime, FadeWithoutMovement)
            : new Run(element, Vector2.Zero, new Vector2(distance, 0), 1, clock.RealTime, seconds));
    }

    /// <summary>
    /// The eased progress, 0 to 1, of an animation that began at the given time. It starts fast and ends gently.
    /// </summary>
    public float Progress(double start, float seconds) =>
        Ease(Math.Clamp((float)(clock.RealTime - start) / (IsReduced ? MathF.Min(seconds, FadeWithoutMovement) : seconds), 0, 1));

    /// <summary>Completes all animations at once, so that a quick player never has to wait for them.</summary>
    internal void Finish()
    {
        foreach (var run in runs)
        {
            Apply(run, 1);
        }
        runs.Clear();
    }

    internal void Advance()
    {
        for (var i = runs.Count - 1; i >= 0; i--)
        {
            var run = runs[i];
            var progress = run.Seconds <= 0 ? 1 : (float)((clock.RealTime - run.Start) / run.Seconds);
            Apply(run, Math.Clamp(progress, 0, 1));
            if (progress >= 1 || run.Element.IsDestroyed)
            {
                runs.RemoveAt(i);
            }
        }
    }

    private void Stop(Element element)
    {
        for (var i = runs.Count - 1; i >= 0; i--)
        {
            if (runs[i].Element == element)
            {
                runs.RemoveAt(i);
            }
        }
    }

    private static float Ease(float progress) => 1 - MathF.Pow(1 - progress, 3);

    private static void Apply(Run run, float progress)
    {
        var eased = Ease(progress);
        var swing = run.Swing * MathF.Sin(progress * MathF.Tau * 3) * (1 - progress);
        run.Element.Offset = (run.From * (1 - eased)) + swing;
        run.Element.Opacity = run.FirstOpacity + ((1 - run.FirstOpacity) * eased);
    }

    private readonly record struct Run(
        Element Element, Vector2 From, Vector2 Swing, float FirstOpacity, double Start, float Seconds);
}
