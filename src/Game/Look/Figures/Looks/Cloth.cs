using System.Runtime.CompilerServices;
using static Sulvaret.Game.Ease;
using static Sulvaret.Game.KitAtlas;

namespace Sulvaret.Game;

/// <summary>
/// The height map of the clothes: seams, and folds that hang from the chest, pull from the armpits and gather at the waist, knees and
/// ankles. All kits share it, so it is computed once.
/// </summary>
internal static class Cloth
{
    /// <summary>The full height range in metres, with flat cloth in the middle. Must match figure.frag.</summary>
    private const float Range = 0.011f;

    /// <summary>One byte per pixel of a player's texture, row by row.</summary>
    public static readonly byte[] Heights = Raise();

    /// <summary>How much darker than flat cloth a pixel is when lit from above, -1 to 1.</summary>
    public static float ShadeAt(int x, int y)
    {
        var above = Heights[(Math.Max(y - 2, 0) * Width) + x];
        var below = Heights[(Math.Min(y + 2, Height - 1) * Width) + x];
        return (above - below) / 255f * Range / (4 * ShirtHeight / Height);
    }

    private static byte[] Raise()
    {
        var heights = new byte[Width * Height];
        Parallel.For(0, Height, row =>
        {
            for (var column = 0; column < Width; column++)
            {
                var height = column < SideColumn ? ShirtAt(column, row) : column is >= LegColumn and < GearColumn ? TrousersAt(column, row) : 0;
                heights[(row * Width) + column] = (byte)Math.Clamp((height / Range * 255) + 127.5f, 0, 255);
            }
        });
        return heights;
    }

    [MethodImpl(Grain.Hot)]
    private static float ShirtAt(int column, int row)
    {
        var ((x, y), back) = (PlaceOf(column, row), column >= ShirtWidth ? 31 : 0);
        var (side, apart) = (MathF.Abs(x), back + (x > 0 ? 7 : 0));
        // Folds are long in one direction and narrow in the other.
        var hanging = Fold((x * 24) + (0.8f * MathF.Sin(y * 9)) + back, y * 3.4f) * Smooth(1.38f, 1.12f, y);
        var pull = Fold((side * 25) - (y * 16) + apart, (side * 3) + (y * 4.5f)) * Smooth(0.03f, 0.13f, side) * Smooth(1.08f, 1.20f, y) * Smooth(1.47f, 1.38f, y);
        var waist = Fold((x * 5) + back, (y * 27) + (MathF.Sin(x * 12) * 0.7f)) * Smooth(1.22f, 1.10f, y) * Smooth(0.90f, 1.0f, y);
        var down = (side - 0.190f - (y - 1.452f)) * 0.7071f;
        var sleeve = Fold((down * 30) + apart, (side + y) * 6) * Smooth(0.02f, 0.08f, down) * Smooth(0.22f, 0.16f, down) * Smooth(0.17f, 0.21f, side);
        var seams = (Seam(down - 0.002f) * Smooth(0.155f, 0.165f, side)) + Seam(y - 0.842f) + (side > 0.2f ? Seam(down - 0.209f) : 0);
        return (hanging * 0.0075f) + (pull * 0.0080f) + (waist * 0.0050f) + (sleeve * 0.0065f) - (seams * 0.0008f);
    }

    [MethodImpl(Grain.Hot)]
    private static float TrousersAt(int column, int row)
    {
        var ((ahead, y), apart) = (LegPlaceOf(column, row), column < LegColumn + LegWidth ? 53 : 71);
        var hanging = Fold((ahead * 22) + apart, y * 3) * (1 - (0.5f * Smooth(0.10f, 0.02f, MathF.Abs(y - 0.52f))));
        var knee = Fold((ahead * 7) + apart, (y * 30) + (ahead * 14)) * Smooth(0.15f, 0.04f, MathF.Abs(y - 0.50f)) * Smooth(0.07f, -0.04f, ahead);
        var hip = Fold((ahead * 9) + (y * 9) + apart, (y * 20) - (ahead * 20)) * Smooth(0.72f, 0.84f, y) * Smooth(-0.04f, 0.05f, ahead);
        var ankle = Fold((ahead * 6) + apart, (y * 34) + MathF.Sin(ahead * 20)) * Smooth(0.24f, 0.12f, y);
        return (hanging * 0.0065f) + (knee * 0.0075f) + (hip * 0.0060f) + (ankle * 0.0080f);
    }

    /// <summary>-0.5 to 0.5, with narrow crests and wide hollows.</summary>
    private static float Fold(float x, float y)
    {
        var wave = (2 * Grain.Cloudy(x, y, 2)) - 1;
        return 0.5f - MathF.Sqrt((wave * wave) + 0.012f);
    }

    private static float Seam(float distance) => Smooth(0.003f, 0.001f, MathF.Abs(distance));
}
