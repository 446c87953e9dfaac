using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>A plate of one colour, an icon or badge, or a picture.</summary>
public sealed class Image : Graphic
{
    /// <summary>An icon or badge, which keeps its proportions; its <see cref="Graphic.Color"/> is its tint.</summary>
    public VectorImage? Vector { get; set; }

    /// <summary>The name of a picture, stretched over the whole area.</summary>
    public string? Picture { get; set; }

    /// <summary>Shows the match out of focus, under the image's colour.</summary>
    public bool IsBackdrop { get; set; }

    public float Corner { get; set; }

    /// <summary>Without one the line takes the ink of the button that the image lies on.</summary>
    public Color? LineColor { get; set; }

    public float Line { get; set; }

    /// <summary>The shown share of a plate from its left end, 0 to 1, as in a bar that fills.</summary>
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
