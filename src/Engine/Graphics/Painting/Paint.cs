using System.Numerics;

namespace Sulvaret.Engine.Graphics.Painting;

/// <summary>What a shape is filled or drawn with.</summary>
public readonly record struct Paint(Rgba Color)
{
    /// <summary>Draws the outline this wide; 0 fills.</summary>
    public float LineWidth { get; init; }

    public bool HasRoundEnds { get; init; }

    /// <summary>Takes away what is there, as much as its colour covers.</summary>
    public bool IsEraser { get; init; }

    /// <summary>Pixels over which edges fade.</summary>
    public float Blur { get; init; }

    /// <summary>Runs from <see cref="Color"/> to this between two points.</summary>
    public Rgba? SecondColor { get; init; }

    public Vector2 GradientStart { get; init; }

    public Vector2 GradientEnd { get; init; }

    public static implicit operator Paint(Rgba color) => new(color);
}
