using System.Runtime.InteropServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The file format for a body or a piece of gear: the full mesh, then a low-detail one for distant views.</summary>
internal static class BodyFile
{
    private const int Version = 1;

    public static void Write(Stream stream, SkinnedMesh near, SkinnedMesh far)
    {
        using var writer = new BinaryWriter(stream, System.Text.Encoding.UTF8, leaveOpen: true);
        writer.Write(Version);
        foreach (var mesh in (SkinnedMesh[])[near, far])
        {
            writer.Write(mesh.Vertices.Length);
            writer.Write(mesh.Indices.Length);
            writer.Write(MemoryMarshal.AsBytes<SkinnedVertex>(mesh.Vertices));
            writer.Write(MemoryMarshal.AsBytes<ushort>(Array.ConvertAll(mesh.Indices, index => checked((ushort)index))));
        }
    }

    public static (SkinnedMesh Near, SkinnedMesh Far) Read(string name, byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        if (reader.ReadInt32() != Version)
        {
            throw new InvalidDataException($"{name} was written by another version of the figure maker.");
        }
        return (ReadMesh(name), ReadMesh(name + " far"));

        SkinnedMesh ReadMesh(string meshName)
        {
            var vertices = new SkinnedVertex[reader.ReadInt32()];
            var indices = new ushort[reader.ReadInt32()];
            reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(vertices.AsSpan()));
            reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(indices.AsSpan()));
            return new SkinnedMesh(meshName, vertices, Array.ConvertAll(indices, index => (int)index));
        }
    }
}
