using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Fills textures from a formula, on all cores.</summary>
internal static class PixelMap
{
    /// <param name="colorAt">Column and row, the first row at the top.</param>
    public static void Fill(Texture texture, Func<int, int, Rgba> colorAt, int layer = 0)
    {
        var start = layer * texture.Width * texture.Height;
        Parallel.For(0, texture.Height, row =>
        {
            var at = (start + (row * texture.Width)) * 4;
            for (var column = 0; column < texture.Width; column++, at += 4)
            {
                var color = colorAt(column, row);
                texture.Pixels[at] = color.R;
                texture.Pixels[at + 1] = color.G;
                texture.Pixels[at + 2] = color.B;
                texture.Pixels[at + 3] = color.A;
            }
        });
        texture.Changed();
    }
}
