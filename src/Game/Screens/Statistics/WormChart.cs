using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The total of each side over by over: who is ahead, and where it turned.</summary>
public sealed class WormChart : OverChart
{
    private const float Thickness = 8;

    protected override int FindHighest() => Series.Max(static innings => innings.Overs.Sum(static over => over.runsScored));

    protected override void DrawSeries(Brush brush, Area plot, float runsHigh)
    {
        foreach (var (overs, color) in Series)
        {
            var last = new Vector2(plot.X, plot.Bottom);
            var shown = overs.Count * Growth;
            var total = 0;
            for (var i = 0; i < shown; i++)
            {
                var share = MathF.Min(1, shown - i);
                total += overs[i].runsScored;
                var next = new Vector2(XOf(plot, i + 1), plot.Bottom - (plot.Height * total / runsHigh));
                next = Vector2.Lerp(last, next, share);
                Connect(brush, last, next, color);
                last = next;
            }
            DrawWickets(brush, plot, overs, runsHigh);
        }
    }

    private void DrawWickets(Brush brush, Area plot, IReadOnlyList<StatsManager.ManhattanData> overs, float runsHigh)
    {
        var total = 0;
        for (var i = 0; Growth >= 1 && i < overs.Count; i++)
        {
            total += overs[i].runsScored;
            for (var wicket = 0; wicket < overs[i].WicketsFallen; wicket++)
            {
                DrawWicket(brush, new Vector2(XOf(plot, i + 1), plot.Bottom - (plot.Height * total / runsHigh) - (wicket * Thickness * 4)));
            }
        }
    }

    private static void Connect(Brush brush, Vector2 from, Vector2 to, Color color)
    {
        var way = to - from;
        var (middle, length) = ((from + to) / 2, way.Length() + (Thickness / 2));
        brush.Plate(
            new Area(middle.X - (length / 2), middle.Y - (Thickness / 2), length, Thickness), color, Thickness / 2,
            turn: MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }
}
