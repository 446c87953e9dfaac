using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>One item to draw, in window pixels from the top left corner.</summary>
public record struct DrawItem
{
    public DrawKind Kind;

    public Area Area;

    public Color Color;

    /// <summary>Corner radius.</summary>
    public float Corner;

    /// <summary>Thickness of an outline or ring.</summary>
    public float Line;

    /// <summary>Degrees clockwise about the area's centre.</summary>
    public float Turn;

    /// <summary>Degrees that a ring covers.</summary>
    public float Sweep;

    /// <summary>Index into <see cref="DrawList.Clips"/>.</summary>
    public int Clip;

    public Typeface? Typeface;

    /// <summary>Font size in pixels per em. An integer, so that every use of a size shares one atlas entry.</summary>
    public int GlyphSize;

    public char Character;

    public VectorImage? Vector;

    /// <summary>Mirrors a vector image left to right.</summary>
    public bool IsMirrored;

    /// <summary>The image's name: either a content path or the name of a camera's live texture.</summary>
    public string? Picture;
}
