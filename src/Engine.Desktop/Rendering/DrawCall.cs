using System.Numerics;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>One mesh to draw, or several figures that share a mesh and material.</summary>
/// <param name="FirstTexel">Where the figures' poses begin; unused for plain meshes.</param>
internal readonly record struct DrawCall(
    GpuMesh Mesh, Material Material, Matrix4x4 Place, bool IsFigure, int Sequence, int FirstTexel = 0, int TexelsEach = 0, int Instances = 1)
{
    public static readonly Comparison<DrawCall> InOrder = static (a, b) =>
        a.Material.Order != b.Material.Order ? a.Material.Order.CompareTo(b.Material.Order) : a.Sequence.CompareTo(b.Sequence);
}
