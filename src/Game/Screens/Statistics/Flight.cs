using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The way of a ball as it is drawn over a ground.</summary>
/// <param name="HasEdge">A light edge, for colours that would vanish on turf, or are one with another to red-green blind eyes.</param>
/// <param name="IsDashed">For light blue, which is white to the same eyes.</param>
public readonly record struct Flight(IReadOnlyList<Vector3> Points, Color Color, bool HasEdge = false, bool IsDashed = false);
