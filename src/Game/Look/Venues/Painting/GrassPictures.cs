/*
 * Draws about 18,700 short, curved strokes into a height field, then turns the field into a
 * texture with PixelMap. Reads and writes of the field go through At, which wraps, so strokes and
 * slopes carry on across the edges. The strokes must be finished before the fill, whose parallel
 * rows read them.
 */
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Paints a small, seamless tile of grass blades. Red is the height; green and blue are the slopes along x and z.</summary>
internal static class GrassPictures
{
    private const int Size = 512;

    /// <summary>The slope is measured over this many pixels.</summary>
    private const int Slope = 4;

    public static Texture PaintBlades()
    {
        var height = new float[Size * Size];
        var chance = new Random(5);
        for (var blade = 0; blade < height.Length / 14; blade++)
        {
            float x = chance.Next(Size), y = chance.Next(Size);
            var (turn, length, shade) = (chance.NextSingle() * MathF.Tau, 8 + (chance.NextSingle() * 20), chance.NextSingle());
            for (var along = 0f; along < length; along += 0.7f)
            {
                var (sin, cos) = MathF.SinCos(turn + (along * 0.02f));
                // A blade climbs from 0.25 + 0.3 * shade at its root towards 0.25 + 0.75 * shade
                // at its tip. Where blades cross, the later one wins.
                height[At((int)(x + (cos * along)), (int)(y + (sin * along)))] = 0.25f + (0.75f * shade * (0.4f + (0.6f * along / length)));
            }
        }
        var texture = new Texture("grass blades", Size, Size) { Repeats = true, IsFineGrain = true };
        PixelMap.Fill(texture, (x, y) =>
        {
            var value = Value(x, y);
            return Rgba.From(value, 0.5f + ((value - Value(x + Slope, y)) / 2), 0.5f + ((value - Value(x, y + Slope)) / 2));
        });
        return texture;

        float Value(int x, int y)
        {
            var around = 0f;
            for (var dy = -1; dy <= 1; dy++)
            {
                for (var dx = -1; dx <= 1; dx++)
                {
                    around += height[At(x + dx, y + dy)];
                }
            }
            return (height[At(x, y)] * 0.6f) + (around / 9 * 0.4f);
        }
    }

    /// <summary>
    /// C# keeps the sign in a remainder, so the second one is needed: -3 becomes 509.
    /// </summary>
    private static int At(int x, int y) => (((y % Size) + Size) % Size * Size) + (((x % Size) + Size) % Size);
}
