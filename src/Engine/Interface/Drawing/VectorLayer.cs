using System.Numerics;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>One path of a <see cref="VectorImage"/>, filled unless it has a line.</summary>
/// <param name="Path">Path data in SVG's notation.</param>
public sealed record VectorLayer(string Path)
{
    /// <summary>Fixed colour; without one the layer takes the tint with which the image is drawn.</summary>
    public Color? Color { get; init; }

    /// <summary>Line width; 0 fills the path. Lines have square-cut ends and mitred corners.</summary>
    public float Line { get; init; }

    public Matrix3x2 Place { get; init; } = Matrix3x2.Identity;

    /// <summary>Cuts the path out of the layers below instead of painting it.</summary>
    public bool IsHole { get; init; }

    /// <summary>Path data that the layer may not leave, not moved by <see cref="Place"/>.</summary>
    public string? Within { get; init; }
}
