using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Each side's running total, over by over.</summary>
public sealed class WormChart : OverChart
{
    private const float Thickness = 8;

    protected override float LabelPoint => 1;

    protected override int FindHighest() => Series.Max(static innings => innings.Overs.Sum(static over => over.runsScored));

    protected override void DrawSeries(Brush brush, Area plot, float runsHigh)
    {
        foreach (var (overs, length, color) in Series)
        {
            var last = new Vector2(plot.X, plot.Bottom);
            var shown = overs.Count * Growth;
            var total = 0;
            for (var i = 0; i < shown; i++)
            {
                var share = MathF.Min(1, shown - i);
                total += overs[i].runsScored;
                var next = new Vector2(XOf(plot, MathF.Min(i + 1, length)), plot.Bottom - (plot.Height * total / runsHigh));
                next = Vector2.Lerp(last, next, share);
                brush.Line(last, next, Thickness, color);
                last = next;
            }
        }
        foreach (var (overs, length, _) in Series)
        {
            DrawWickets(brush, plot, overs, length, runsHigh);
        }
    }

    private void DrawWickets(Brush brush, Area plot, IReadOnlyList<StatsManager.ManhattanData> overs, float length, float runsHigh)
    {
        var total = 0;
        for (var i = 0; Growth >= 1 && i < overs.Count; i++)
        {
            total += overs[i].runsScored;
            for (var wicket = 0; wicket < overs[i].WicketsFallen; wicket++)
            {
                DrawWicket(brush, new Vector2(XOf(plot, MathF.Min(i + 1, length)), plot.Bottom - (plot.Height * total / runsHigh) - (wicket * Thickness * 4)));
            }
        }
    }
}
