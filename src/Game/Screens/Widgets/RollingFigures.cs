using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Draws the Text on the same object as rolling scoreboard digits. Only digits that change roll, last one first: the old digit drops out as the new
/// one falls in from above. The parent is expected to clip them.
/// </summary>
public sealed class RollingFigures : Graphic
{
    private const float RollTime = 0.16f;
    private const float BetweenFigures = 0.03f;

    private Text text = null!;
    private string shown = "";
    private string before = "";
    private double changedAt = double.MinValue;

    protected override void OnCreated()
    {
        text = Object.RequireComponent<Text>();
        // The Text still takes part in layout, but is drawn here instead.
        text.Enabled = false;
    }

    protected override void Draw(Brush brush, Area area)
    {
        if (text.Value != shown)
        {
            // The first value appears without rolling.
            changedAt = shown.Length == 0 ? double.MinValue : World.Clock.RealTime;
            (before, shown) = (shown, text.Value);
        }
        var x = area.X;
        var waiting = CountChanged();
        for (var i = 0; i < shown.Length; i++)
        {
            var old = OldFigureAt(i);
            var width = brush.WidthOf(shown.AsSpan(i, 1), text.Style!);
            var figure = area with { X = x, Width = width + 1 };
            var come = old == shown[i] ? 1 : World.Interface.Motion.Progress(changedAt + (--waiting * BetweenFigures), RollTime);
            brush.Write(shown.AsSpan(i, 1), text.Style!, figure.Moved(0, (come - 1) * area.Height), Packing.Start, text.Color);
            if (come < 1)
            {
                // The old digit may be wider than the one that replaces it.
                var leaving = figure with { Width = brush.WidthOf([old], text.Style!) + 1 };
                brush.Write([old], text.Style!, leaving.Moved(0, come * area.Height), Packing.Start, text.Color);
            }
            x += width;
        }
    }

    /// <summary>Numbers grow to the left, so digits are matched by their distance from the end.</summary>
    private char OldFigureAt(int index) => before.Length >= shown.Length - index ? before[index + before.Length - shown.Length] : ' ';

    private int CountChanged()
    {
        var count = 0;
        for (var i = 0; i < shown.Length; i++)
        {
            count += OldFigureAt(i) == shown[i] ? 0 : 1;
        }
        return count;
    }
}
