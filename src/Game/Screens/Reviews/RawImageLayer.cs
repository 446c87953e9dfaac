using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Shows one of the match's cameras in an inset while another camera fills the window.</summary>
public sealed class RawImageLayer : Graphic
{
    private const string Picture = "framed camera";

    private Camera? m_TargetCamera;
    private TargetTexture? texture;

    /// <summary>The previous camera goes back to drawing in the window.</summary>
    public void SetTargetCamera(Camera? camera)
    {
        if (m_TargetCamera != camera)
        {
            m_TargetCamera?.Target = null;
            m_TargetCamera = camera;
        }
    }

    protected override void OnDisabled() => SetTargetCamera(null);

    protected override void OnDestroyed() => World.Graphics.Pictures.Remove(Picture);

    protected override void Draw(Brush brush, Area area)
    {
        if (m_TargetCamera is null)
        {
            return;
        }
        var (share, window) = (World.Interface.ShareOfWindow(area), World.Input.WindowSize);
        var (width, height) = ((int)(share.Width * window.X), (int)(share.Height * window.Y));
        if (texture?.Width != width || texture.Height != height)
        {
            World.Graphics.Pictures[Picture] = texture = new TargetTexture(Picture, width, height);
        }
        m_TargetCamera.Target = texture;
        brush.Picture(Picture, area, Color.White);
    }
}
