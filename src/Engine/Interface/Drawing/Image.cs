using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>A solid rectangle, an icon or badge, or a bitmap.</summary>
public sealed class Image : Graphic
{
    /// <summary>An icon or badge, which keeps its proportions; its <see cref="Graphic.Color"/> is its tint.</summary>
    public VectorImage? Vector { get; set; }

    /// <summary>The name of a bitmap to stretch over the whole area.</summary>
    public string? Picture { get; set; }

    /// <summary>Shows the match blurred, with the image's colour on top.</summary>
    public bool IsBackdrop { get; set; }

    public float Corner { get; set; }

    /// <summary>If null, the outline uses the ink of the button that the image is on.</summary>
    public Color? LineColor { get; set; }

    public float Line { get; set; }

    /// <summary>The fraction of the rectangle to fill from the left, 0 to 1, as in a progress bar.</summary>
    public float FillAmount { get; set; } = 1;

    protected internal override void Draw(Brush brush, Area area)
    {
        var color = ColorOn(brush);
        if (Vector is { } vector)
        {
            brush.Vector(vector, vector.FitInto(area), color, isMirrored: Transform.LocalScale.X < 0);
        }
        else if (Picture is { } picture)
        {
            brush.Picture(picture, area, color);
        }
        else if (IsBackdrop)
        {
            brush.Backdrop(area, color);
        }
        else
        {
            brush.Plate(area with { Width = area.Width * Math.Clamp(FillAmount, 0, 1) }, color, Corner);
        }
        if (Line > 0)
        {
            brush.Outline(area, LineColor ?? brush.Ink, Line, Corner);
        }
    }
}
