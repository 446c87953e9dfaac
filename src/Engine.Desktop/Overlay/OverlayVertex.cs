using System.Numerics;
using System.Runtime.InteropServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>The vertex layout of content/Shaders/overlay.vert.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
internal record struct OverlayVertex(
    Vector2 Position, Vector2 FromCentre, Vector2 HalfSize, Vector3 Shape, Vector2 Uv, Rgba Color, Vector4 Clip);
