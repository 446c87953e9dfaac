using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Shows a man's portrait as wide as its place; what is too long hangs below the edge.</summary>
public sealed class Portrait : Graphic
{
    /// <summary>Its name among the world's pictures.</summary>
    public string Picture { get; set; } = "";

    protected override void Draw(Brush brush, Area area)
    {
        if (World.Graphics.Pictures.ContainsKey(Picture))
        {
            brush.Picture(Picture, area with { Height = area.Width / PortraitStudio.Aspect }, Color.White);
        }
    }
}
