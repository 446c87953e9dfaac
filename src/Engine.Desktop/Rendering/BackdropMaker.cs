using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>
/// Puts the picture in the window out of focus for screens that lie on it: halves it several times and stretches it
/// again, which smooths far more cheaply than a wide filter.
/// </summary>
internal sealed class BackdropMaker(GL gl, TargetPool targets, TextureCache textures)
{
    private static readonly int[] Steps = [2, 4, 8, 16, 32, 16, 8];

    private TargetTexture? result;

    public static bool IsWanted(DrawList list)
    {
        foreach (ref readonly var item in list.Items)
        {
            if (item.Kind == DrawKind.Backdrop)
            {
                return true;
            }
        }
        return false;
    }

    public Texture Make(int width, int height)
    {
        PictureTarget? source = null;
        foreach (var step in Steps)
        {
            var next = targets.Take(Math.Max(1, width / step), Math.Max(1, height / step), 0);
            // Taking a new target binds it, so both ends are bound only now.
            if (source is null)
            {
                gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
            }
            else
            {
                source.BindAsSource();
            }
            next.BindAsGoal();
            gl.BlitFramebuffer(
                0, 0, source?.Width ?? width, source?.Height ?? height, 0, 0, next.Width, next.Height,
                ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
            source = next;
        }
        MakeOpaque();
        if (result is null || result.Width != source!.Width || result.Height != source.Height)
        {
            result = new TargetTexture("backdrop", source!.Width, source.Height);
        }
        textures.Adopt(result, source!.Texture);
        return result;
    }

    /// <summary>The window's own alpha means nothing and may be anything.</summary>
    private void MakeOpaque()
    {
        gl.ColorMask(false, false, false, true);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.ColorMask(true, true, true, true);
    }
}
