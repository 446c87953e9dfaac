using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>
/// Batches figures that share a mesh and material into single draw calls, and uploads all their poses at once.
/// </summary>
internal sealed class FigureBatch : IDisposable
{
    // Rotation, position with scale, and texture layer. The bones follow.
    private const int HeadTexels = 3;

    private readonly GL gl;
    private readonly MeshCache meshes;
    private readonly uint buffer;
    private readonly uint texture;
    private readonly List<Figure> figures = [];
    private Vector4[] texels = new Vector4[2048];
    private int used;

    public FigureBatch(GL gl, MeshCache meshes)
    {
        this.gl = gl;
        this.meshes = meshes;
        buffer = gl.GenBuffer();
        texture = gl.GenTexture();
        gl.BindBuffer(BufferTargetARB.TextureBuffer, buffer);
        gl.BindTexture(TextureTarget.TextureBuffer, texture);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffer);
    }

    public void Begin() => used = 0;

    public void Add(SkinnedRenderer figure, SkinnedMesh mesh, Vector3 position, Quaternion rotation) =>
        figures.Add(new Figure(figure, mesh, position, rotation));

    /// <summary>Turns the figures added since the last flush into draw calls.</summary>
    public void Flush(List<DrawCall> draws)
    {
        for (var i = 0; i < figures.Count; i++)
        {
            var (renderer, mesh, _, _) = figures[i];
            if (renderer is null)
            {
                continue;
            }
            var material = renderer.Material!;
            var (first, count) = (used, 0);
            for (var j = i; j < figures.Count; j++)
            {
                var other = figures[j];
                if (other.Mesh == mesh && other.Renderer?.Material == material)
                {
                    Write(other);
                    count++;
                    figures[j] = default;
                }
            }
            draws.Add(new DrawCall(
                meshes.Get(mesh!), material, Matrix4x4.Identity, true, draws.Count, first, (used - first) / count, count));
        }
        figures.Clear();
    }

    public void Upload()
    {
        gl.BindBuffer(BufferTargetARB.TextureBuffer, buffer);
        gl.BufferData<Vector4>(BufferTargetARB.TextureBuffer, texels.AsSpan(0, Math.Max(1, used)), BufferUsageARB.StreamDraw);
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.BonesUnit);
        gl.BindTexture(TextureTarget.TextureBuffer, texture);
    }

    private void Write(Figure figure)
    {
        var bones = figure.Renderer!.Pose!.Bones;
        var length = HeadTexels + (bones.Length * 2);
        if (used + length > texels.Length)
        {
            Array.Resize(ref texels, (used + length) * 2);
        }
        var turn = figure.Rotation;
        texels[used] = new Vector4(turn.X, turn.Y, turn.Z, turn.W);
        texels[used + 1] = new Vector4(figure.Position, figure.Renderer.Transform.Scale.Y);
        texels[used + 2] = new Vector4(figure.Renderer.TextureLayer, 0, 0, 0);
        MemoryMarshal.Cast<DualQuaternion, Vector4>(bones).CopyTo(texels.AsSpan(used + HeadTexels));
        used += length;
    }

    public void Dispose()
    {
        gl.DeleteTexture(texture);
        gl.DeleteBuffer(buffer);
    }

    private readonly record struct Figure(SkinnedRenderer? Renderer, SkinnedMesh? Mesh, Vector3 Position, Quaternion Rotation);
}
