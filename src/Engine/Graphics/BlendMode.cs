namespace Sulvaret.Engine.Graphics;

/// <summary>How a surface covers what lies behind it.</summary>
public enum BlendMode
{
    Opaque,
    Alpha,

    /// <summary>Colour already multiplied by alpha.</summary>
    Premultiplied,

    /// <summary>Adds light, softly limited.</summary>
    Glow,
}
