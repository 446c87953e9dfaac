using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Parallel loops for filling textures and similar work.</summary>
internal static class PixelMap
{
    [ThreadStatic]
    private static bool isBesideGame;

    /// <summary>True on a background thread, whose loops leave half the cores free for the game.</summary>
    public static bool IsBesideGame
    {
        set => isBesideGame = value;
    }

    public static void ForEach(int from, int to, Action<int> paint) => Parallel.For(
        from, to, new ParallelOptions { MaxDegreeOfParallelism = isBesideGame ? Math.Max(1, Environment.ProcessorCount / 2) : Environment.ProcessorCount }, paint);

    /// <param name="colorAt">Takes the column and row, with row 0 at the top.</param>
    public static void Fill(Texture texture, Func<int, int, Rgba> colorAt, int layer = 0)
    {
        var start = layer * texture.Width * texture.Height;
        ForEach(0, texture.Height, row =>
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
