using System.Numerics;

namespace Sulvaret.Engine.Graphics.Painting;

/// <summary>How a shape is filled or stroked.</summary>
public readonly record struct Paint(Rgba Color)
{
    /// <summary>Stroke width; 0 fills the shape.</summary>
    public float LineWidth { get; init; }

    public bool HasRoundEnds { get; init; }

    /// <summary>Erases instead of painting, in proportion to the colour's alpha.</summary>
    public bool IsEraser { get; init; }

    /// <summary>Pixels over which edges fade.</summary>
    public float Blur { get; init; }

    /// <summary>If set, paints a linear gradient from <see cref="Color"/> to this colour.</summary>
    public Rgba? SecondColor { get; init; }

    public Vector2 GradientStart { get; init; }

    public Vector2 GradientEnd { get; init; }

    public static implicit operator Paint(Rgba color) => new(color);
}
