using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>
/// A frozen copy of the scene around a large inset, such as a framed replay. Two full scenes per frame are too much for
/// a software renderer, so the outer one is not redrawn until the inset has gone.
/// </summary>
internal sealed class Surroundings(GL gl, TargetPool targets)
{
    private Camera? camera;
    private TargetTexture? picture;

    /// <summary>Stores what a camera has just drawn to the window.</summary>
    public void Keep(Camera drawn, int width, int height)
    {
        (camera, picture) = (drawn, new TargetTexture("surroundings", width, height));
        targets.For(picture).BindResolved();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        Copy(width, height);
    }

    /// <returns>False if there is no stored image for that camera.</returns>
    public bool Show(Camera wanted, int width, int height)
    {
        if (picture is null || camera != wanted || (picture.Width, picture.Height) != (width, height))
        {
            return false;
        }
        targets.For(picture).BindForReading();
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        Copy(width, height);
        return true;
    }

    public void Forget() => (camera, picture) = (null, null);

    private void Copy(int width, int height) =>
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
}
