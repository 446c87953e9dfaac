using System.Numerics;
using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Graphics;

/// <param name="Uv">Place in the texture, and the layer of an array texture.</param>
/// <param name="Light">Light baked at load, as a quarter of its strength; alpha is free for the shader.</param>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public record struct MeshVertex(Vector3 Position, Vector3 Normal, Vector3 Uv, Rgba Color, Rgba Light);
