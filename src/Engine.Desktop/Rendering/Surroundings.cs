using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>
/// What shows round a large picture that lies over the window, such as a framed replay. Two whole scenes a frame are too much
/// for software drawing, so this one stands still until the large picture goes.
/// </summary>
internal sealed class Surroundings(GL gl, TargetPool targets)
{
    private Camera? camera;
    private TargetTexture? picture;

    /// <summary>Keeps what a camera has drawn into the window.</summary>
    public void Keep(Camera drawn, int width, int height)
    {
        (camera, picture) = (drawn, new TargetTexture("surroundings", width, height));
        targets.For(picture).BindResolved();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        Copy(width, height);
    }

    /// <returns>False when there is nothing of that camera to show.</returns>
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
