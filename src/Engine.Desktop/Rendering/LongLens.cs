using System.Numerics;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>Television's long lens: what lies far behind a camera's focus is soft, so that men stand out from the crowd.</summary>
/// <param name="draw">Draws a whole picture with a shader that is in use.</param>
internal sealed class LongLens(GL gl, ShaderLibrary shaders, TargetPool targets, Action<ShaderProgram, uint> draw)
{
    /// <summary>How fast things soften behind the focus; a longer lens softens faster.</summary>
    private const float Opening = 1.2f;

    private const int Shrink = 4;

    private Vector4 lens;
    private uint depths;
    private uint blurred;

    /// <summary>Makes the soft picture of the distance, at a quarter of the size. <see cref="Use"/> then hands it to the shader that lays it in.</summary>
    public void Focus(Camera camera, PictureTarget picture)
    {
        depths = picture.ReadableDepth();
        // From the depth buffer to 1 / metres, 1 / metres of what is sharp, and how fast the rest softens.
        var (near, far) = (1 / camera.NearPlane, 1 / camera.FarPlane);
        lens = new Vector4(near, far - near, 1 / camera.Focus, Opening / MathF.Tan(camera.FieldOfView * MathF.PI / 360));
        blurred = Pass("lens-blur", Pass("lens-far", picture.Texture, picture), picture);
    }

    /// <param name="shader">It is in use.</param>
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
