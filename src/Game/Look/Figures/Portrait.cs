using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Fills its area with a portrait, centred on the face. The parent must clip the overflow.</summary>
public sealed class Portrait : Graphic
{
    /// <summary>The portrait's key in the world's pictures.</summary>
    public string Picture { get; set; } = "";

    protected override void Draw(Brush brush, Area area)
    {
        if (World.Graphics.Pictures.ContainsKey(Picture))
        {
            var height = MathF.Max(area.Height, area.Width / PortraitStudio.Aspect);
            var width = height * PortraitStudio.Aspect;
            brush.Picture(Picture, new Area(area.Centre.X - (width / 2), area.Y, width, height), Color.White);
        }
    }
}
