using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>
/// The long shadow of a standing figure, with the feet at the top of the texture. It softens towards the head.
/// </summary>
internal static class FigureShadow
{
    public static Texture Paint(IPainter painter)
    {
        var texture = new Texture("figure shadow", 64, 256) { HasMipmaps = false };
        painter.Paint(texture, canvas =>
        {
            foreach (var (clip, blur) in new[] { ("M0 0H64V110H0Z", 2.5f), ("M0 110H64V256H0Z", 5f) })
            {
                var dark = new Paint(Rgba.Black) { Blur = blur };
                canvas.PushClip(clip);
                canvas.Rectangle(new Area(20, 0, 9, 125), dark);
                canvas.Rectangle(new Area(35, 0, 9, 125), dark);
                canvas.Rectangle(new Area(17, 105, 30, 95), dark, 10);
                canvas.Rectangle(new Area(12, 120, 8, 70), dark);
                canvas.Rectangle(new Area(44, 120, 8, 70), dark);
                canvas.Ellipse(new Vector2(32, 216), new Vector2(8, 14), dark);
                canvas.Pop();
            }
        });
        return texture;
    }
}
