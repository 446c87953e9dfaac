namespace Sulvaret.Engine.Interface;

/// <summary>What a <see cref="DrawItem"/> puts on the screen.</summary>
public enum DrawKind : byte
{
    /// <summary>A filled rectangle with round corners.</summary>
    Plate,

    /// <summary>The same rectangle's line, drawn inside its edge.</summary>
    Outline,

    /// <summary>A part of a ring or pie that lies evenly about the top, before it is turned.</summary>
    Ring,

    /// <summary>One character; its area's X and Y are the pen's place on the baseline.</summary>
    Glyph,

    /// <summary>A <see cref="VectorImage"/>, scaled to the area.</summary>
    Vector,

    /// <summary>A picture by name, stretched over the area.</summary>
    Picture,

    /// <summary>The match's picture, out of focus and in the board's greens, under the item's colour.</summary>
    Backdrop,
}
