using System.Numerics;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>
/// The depth of field of a television long lens. It blurs the background so that players stand out from the crowd.
/// </summary>
/// <param name="draw">Draws a full-screen pass with the current shader.</param>
internal sealed class LongLens(GL gl, ShaderLibrary shaders, TargetPool targets, Action<ShaderProgram, uint> draw)
{
    /// <summary>How quickly the blur grows beyond the focus distance. It grows faster at higher zoom.</summary>
    private const float Opening = 1.2f;

    private const int Shrink = 4;

    private Vector4 lens;
    private uint depths;
    private uint blurred;

    /// <summary>
    /// Renders the blurred background at quarter size. <see cref="Use"/> then passes it to the compositing shader.
    /// </summary>
    public void Focus(Camera camera, PictureTarget picture)
    {
        depths = picture.ReadableDepth();
        // X and Y convert a depth value to 1 / metres, Z is 1 / the focus distance, and W is how quickly the blur
        // grows.
        var (near, far) = (1 / camera.NearPlane, 1 / camera.FarPlane);
        lens = new Vector4(near, far - near, 1 / camera.Focus, Opening / MathF.Tan(camera.FieldOfView * MathF.PI / 360));
        blurred = Pass("lens-blur", Pass("lens-far", picture.Texture, picture), picture);
    }

    /// <param name="shader">Must be the current shader.</param>
    public void Use(ShaderProgram shader)
    {
        shader.Set("lens", lens);
        Bind(shader, "depths", depths);
        Bind(shader, "blurred", blurred);
    }

    private uint Pass(string name, uint from, PictureTarget picture)
    {
        var target = targets.Take((picture.Width + Shrink - 1) / Shrink, (picture.Height + Shrink - 1) / Shrink, 0);
        target.Bind();
        var shader = shaders.Get(name);
        shader.Use();
        shader.Set("lens", lens);
        shader.Set("texel", new Vector4(1f / target.Width, 1f / target.Height, 0, 0));
        Bind(shader, "depths", depths);
        draw(shader, from);
        return target.Texture;
    }

    private void Bind(ShaderProgram shader, string name, uint texture)
    {
        if (shader.UnitOf(name) is >= 0 and var unit)
        {
            gl.ActiveTexture(TextureUnit.Texture0 + unit);
            gl.BindTexture(TextureTarget.Texture2D, texture);
        }
    }
}
