namespace Sulvaret.Engine.Interface;

/// <summary>What a <see cref="DrawItem"/> puts on the screen.</summary>
public enum DrawKind : byte
{
    /// <summary>A filled rectangle with rounded corners.</summary>
    Plate,

    /// <summary>The outline of such a rectangle, drawn inside its edge.</summary>
    Outline,

    /// <summary>An arc of a ring or pie, symmetrical about the top before rotation.</summary>
    Ring,

    /// <summary>One character. The area's X and Y give the pen position on the baseline.</summary>
    Glyph,

    /// <summary>A <see cref="VectorImage"/>, scaled to the area.</summary>
    Vector,

    /// <summary>A named image, stretched over the area.</summary>
    Picture,

    /// <summary>The match, blurred and tinted in the scoreboard's greens, with the item's colour on top.</summary>
    Backdrop,
}
