using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>A batch of interface quads waiting to be sent to the GPU.</summary>
internal sealed class OverlayQuads : IDisposable
{
    private readonly GL gl;
    private readonly uint array;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;
    private readonly List<OverlayVertex> vertices = [];
    private int indexed;

    public OverlayQuads(GL gl)
    {
        this.gl = gl;
        array = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        Describe();
    }

    /// <summary>The number of quads in the batch.</summary>
    public int Count => vertices.Count / 4;

    /// <param name="turn">Degrees.</param>
    /// <param name="corner">The corner radius or, for a ring, half its sweep in radians.</param>
    /// <param name="line">Width of the outline; 0 fills the shape.</param>
    /// <param name="from">Texture coordinates of the top left corner.</param>
    public void Add(
        Area area, Color color, Vector4 clip, QuadKind kind, float turn = 0, float corner = 0, float line = 0, Vector2 from = default, Vector2 to = default)
    {
        var (half, centre) = (new Vector2(area.Width, area.Height) / 2, area.Centre);
        var (sin, cos) = turn == 0 ? (0, 1) : MathF.SinCos(turn * MathF.PI / 180);
        // Anti-aliased shapes need an extra half pixel all round.
        var rim = kind is QuadKind.Glyph or QuadKind.Icon ? 0 : 0.5f;
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
        {
            var away = new Vector2(x * (half.X + rim), y * (half.Y + rim));
            var turned = new Vector2((away.X * cos) - (away.Y * sin), (away.X * sin) + (away.Y * cos));
            var uv = new Vector2(x < 0 ? from.X : to.X, y < 0 ? from.Y : to.Y);
            vertices.Add(new OverlayVertex(centre + turned, away, half, new Vector3(corner, line, (float)kind), uv, color, clip));
        }
    }

    /// <summary>Draws the batch with the current shader and empties it.</summary>
    public unsafe void Draw()
    {
        gl.BindVertexArray(array);
        EnsureIndices(Count);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData<OverlayVertex>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(vertices), BufferUsageARB.StreamDraw);
        gl.DrawElements(PrimitiveType.Triangles, (uint)Count * 6, DrawElementsType.UnsignedInt, null);
        vertices.Clear();
    }

    private void EnsureIndices(int quads)
    {
        if (quads <= indexed)
        {
            return;
        }
        indexed = quads * 2;
        var indices = new int[indexed * 6];
        for (var quad = 0; quad < indexed; quad++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
            for (var i = 0; i < corners.Length; i++)
            {
                indices[(quad * 6) + i] = (quad * 4) + corners[i];
            }
        }
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    private unsafe void Describe()
    {
        var stride = (uint)sizeof(OverlayVertex);
        var offset = 0;
        foreach (var (location, floats) in new[] { (0u, 2), (1u, 2), (2u, 2), (3u, 3), (4u, 2) })
        {
            gl.EnableVertexAttribArray(location);
            gl.VertexAttribPointer(location, floats, VertexAttribPointerType.Float, false, stride, (void*)offset);
            offset += floats * sizeof(float);
        }
        gl.EnableVertexAttribArray(5);
        gl.VertexAttribPointer(5, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)offset);
        gl.EnableVertexAttribArray(6);
        gl.VertexAttribPointer(6, 4, VertexAttribPointerType.Float, false, stride, (void*)(offset + 4));
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
    }
}
