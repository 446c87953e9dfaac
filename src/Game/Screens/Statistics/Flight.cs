using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>A ball's path, as drawn over the ground.</summary>
/// <param name="HasEdge">Adds a light outline, for colours that would vanish on grass or that red-green colour-blind players could confuse.</param>
/// <param name="IsDashed">Used for light blue, which looks white to red-green colour-blind players.</param>
public readonly record struct Flight(IReadOnlyList<Vector3> Points, Color Color, bool HasEdge = false, bool IsDashed = false);
