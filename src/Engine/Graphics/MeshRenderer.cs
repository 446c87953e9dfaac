using System.Numerics;

namespace Sulvaret.Engine.Graphics;

/// <summary>Shows a mesh at its object's place.</summary>
public sealed class MeshRenderer : Drawable
{
    public Mesh? Mesh { get; set; }

    public Material? Material { get; set; }

    /// <summary>Share of the picture's height below which it is not drawn smaller, however far away it is; 0 draws it true.</summary>
    public float LeastHeight { get; set; }

    /// <summary>How much larger than life a camera shows it.</summary>
    public float Enlargement(Camera camera)
    {
        if (LeastHeight <= 0 || Mesh is not { } mesh)
        {
            return 1;
        }
        var ahead = Vector3.Dot(Transform.Position - camera.Transform.Position, camera.Transform.Forward);
        var picture = 2 * ahead * MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        return MathF.Max(1, LeastHeight * picture / (2 * mesh.Bounds.Radius * Transform.Scale.Y));
    }
}
