using System.Numerics;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>One path of a <see cref="VectorImage"/>. It is filled unless it has a line width.</summary>
/// <param name="Path">SVG path data.</param>
public sealed record VectorLayer(string Path)
{
    /// <summary>A fixed colour; null uses the tint that the image is drawn with.</summary>
    public Color? Color { get; init; }

    /// <summary>Line width; 0 fills the path. Lines have square-cut ends and mitred corners.</summary>
    public float Line { get; init; }

    public Matrix3x2 Place { get; init; } = Matrix3x2.Identity;

    /// <summary>Cuts the path out of the layers below instead of painting it.</summary>
    public bool IsHole { get; init; }

    /// <summary>A clip path for the layer. <see cref="Place"/> does not transform it.</summary>
    public string? Within { get; init; }
}
