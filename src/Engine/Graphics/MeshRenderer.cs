using System.Numerics;

namespace Sulvaret.Engine.Graphics;

/// <summary>Draws a mesh at its object's position.</summary>
public sealed class MeshRenderer : Drawable
{
    public Mesh? Mesh { get; set; }

    public Material? Material { get; set; }

    /// <summary>
    /// The minimum size on screen as a fraction of the view's height, however far away the mesh is; 0 draws it true to
    /// scale.
    /// </summary>
    public float LeastHeight { get; set; }

    /// <summary>The scale factor needed to reach <see cref="LeastHeight"/> in a camera's view.</summary>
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
