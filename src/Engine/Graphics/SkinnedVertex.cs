using System.Numerics;
using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Graphics;

/// <param name="Color">Multiplied with the texture; alpha is the gloss, 0 for cloth to 1 for a wet shine.</param>
/// <param name="Bones">Up to four bone indices, one per byte, starting with the lowest byte.</param>
/// <param name="Weights">The bones' weights in the same order. They add up to 255.</param>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public record struct SkinnedVertex(Vector3 Position, Vector3 Normal, Vector2 Uv, Rgba Color, uint Bones, uint Weights);
