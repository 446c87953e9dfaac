using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>A mesh's vertex and index buffers on the GPU.</summary>
internal sealed class GpuMesh : IDisposable
{
    private readonly GL gl;
    private readonly uint array;
    private readonly uint vertices;
    private readonly uint indices;

    private GpuMesh(GL gl, ReadOnlySpan<int> triangles)
    {
        this.gl = gl;
        array = gl.GenVertexArray();
        vertices = gl.GenBuffer();
        indices = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        SetTriangles(triangles);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
    }

    public int IndexCount { get; private set; }

    public int Version { get; private set; }

    public static GpuMesh Create(GL gl, Mesh mesh)
    {
        var made = new GpuMesh(gl, mesh.Indices);
        made.Update(mesh);
        made.DescribeStatic();
        return made;
    }

    /// <summary>Creates a mesh whose vertices are rewritten every frame.</summary>
    public static GpuMesh CreateEmpty(GL gl)
    {
        var made = new GpuMesh(gl, []);
        made.DescribeStatic();
        return made;
    }

    public static GpuMesh Create(GL gl, SkinnedMesh mesh)
    {
        var made = new GpuMesh(gl, mesh.Indices);
        gl.BufferData<SkinnedVertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        var stride = (uint)Marshal.SizeOf<SkinnedVertex>();
        made.Attribute(0, 3, VertexAttribPointerType.Float, stride, 0);
        made.Attribute(1, 3, VertexAttribPointerType.Float, stride, 12);
        made.Attribute(2, 2, VertexAttribPointerType.Float, stride, 24);
        made.Attribute(3, 4, VertexAttribPointerType.UnsignedByte, stride, 32);
        gl.EnableVertexAttribArray(4);
        gl.VertexAttribIPointer(4, 4, VertexAttribIType.UnsignedByte, stride, 36);
        made.Attribute(5, 4, VertexAttribPointerType.UnsignedByte, stride, 40);
        return made;
    }

    public void Update(Mesh mesh)
    {
        Version = mesh.Version;
        Write(mesh.Vertices);
    }

    public void Write(ReadOnlySpan<MeshVertex> data)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, data, BufferUsageARB.DynamicDraw);
    }

    public void SetTriangles(ReadOnlySpan<int> triangles)
    {
        gl.BindVertexArray(array);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, triangles, BufferUsageARB.DynamicDraw);
        IndexCount = triangles.Length;
    }

    public unsafe void Draw(int instances = 1)
    {
        gl.BindVertexArray(array);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)IndexCount, DrawElementsType.UnsignedInt, null, (uint)instances);
    }

    private void DescribeStatic()
    {
        var stride = (uint)Marshal.SizeOf<MeshVertex>();
        Attribute(0, 3, VertexAttribPointerType.Float, stride, 0);
        Attribute(1, 3, VertexAttribPointerType.Float, stride, 12);
        Attribute(2, 3, VertexAttribPointerType.Float, stride, 24);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, stride, 36);
        Attribute(4, 4, VertexAttribPointerType.UnsignedByte, stride, 40);
    }

    private unsafe void Attribute(uint location, int count, VertexAttribPointerType type, uint stride, int offset)
    {
        gl.EnableVertexAttribArray(location);
        gl.VertexAttribPointer(location, count, type, type == VertexAttribPointerType.UnsignedByte, stride, (void*)offset);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertices);
        gl.DeleteBuffer(indices);
    }
}
