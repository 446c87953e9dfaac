using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A bar for the runs of every over, with a disc on it for each wicket.</summary>
public sealed class ManhattanChart : OverChart
{
    private const float WidestBar = 72;
    private const float GapOfDiscs = 32;

    protected override int FindHighest() => Series.Max(static innings => innings.Overs.Max(static over => (int?)over.runsScored) ?? 0);

    protected override void DrawSeries(Brush brush, Area plot, float runsHigh)
    {
        var slot = plot.Width / OverCount;
        var gap = MathF.Min(2, slot * 0.05f);
        var width = MathF.Min(WidestBar, slot * 0.8f / Series.Count) - gap;
        for (var innings = 0; innings < Series.Count; innings++)
        {
            var (overs, _, color) = Series[innings];
            for (var i = 0; i < overs.Count; i++)
            {
                var x = XOf(plot, i + 0.5f) + ((innings - (Series.Count / 2f)) * (width + gap));
                var height = plot.Height * overs[i].runsScored / runsHigh * Growth;
                brush.Plate(new Area(x, plot.Bottom - height, width, height), color);
                for (var wicket = 0; Growth >= 1 && wicket < overs[i].WicketsFallen; wicket++)
                {
                    DrawWicket(brush, new Vector2(x + (width / 2), plot.Bottom - height - (GapOfDiscs * (wicket + 0.65f))));
                }
            }
        }
    }
}
