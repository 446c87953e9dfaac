namespace Sulvaret.Engine.Graphics;

/// <summary>How a surface blends with what is behind it.</summary>
public enum BlendMode
{
    Opaque,
    Alpha,

    /// <summary>Colour already multiplied by alpha.</summary>
    Premultiplied,

    /// <summary>Additive, with a soft limit.</summary>
    Glow,
}
