using System.Numerics;
using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Graphics;

/// <param name="Uv">Texture coordinates, with the array texture's layer in Z.</param>
/// <param name="Light">Light baked at load time, stored at quarter strength. Alpha is free for the shader to use.</param>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public record struct MeshVertex(Vector3 Position, Vector3 Normal, Vector3 Uv, Rgba Color, Rgba Light);
