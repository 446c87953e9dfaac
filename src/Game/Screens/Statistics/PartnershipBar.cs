using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A partnership as two bars, one per batsman, growing outwards from the total in the middle.</summary>
public sealed class PartnershipBar : Graphic
{
    private const float GrowingTime = 0.5f;
    private const float WidthOfTotal = 184;
    private const float Gap = 4;

    private double start;
    private Color first;
    private Color second;

    /// <summary>Each batsman's runs as a fraction of the longest bar.</summary>
    public (float First, float Second) Shares { get; set; }

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        (first, second) = (styles.Color("Board3"), styles.Color("Line"));
    }

    protected override void OnEnabled() => start = World.Clock.RealTime;

    protected override void Draw(Brush brush, Area area)
    {
        var growth = World.Interface.Motion.Progress(start, GrowingTime);
        var longest = (area.Width - WidthOfTotal) / 2 - Gap;
        var left = longest * Shares.First * growth;
        brush.Plate(area with { X = area.X + longest - left, Width = left }, first, 3);
        brush.Plate(area with { X = area.Right - longest, Width = longest * Shares.Second * growth }, second, 3);
    }
}
