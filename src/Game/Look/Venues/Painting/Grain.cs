using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Sulvaret.Game;

/// <summary>Deterministic 2D noise, so that a ground always looks the same.</summary>
internal static class Grain
{
    /// <summary>For methods called millions of times at start-up, before tiered compilation would optimise them.</summary>
    public const MethodImplOptions Hot = MethodImplOptions.AggressiveOptimization;

    /// <summary>Value noise from 0 to 1, with features about one unit wide.</summary>
    [MethodImpl(Hot)]
    public static float Blobs(float x, float y)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (fx, fy) = (Rounded(x - column), Rounded(y - row));
        var corners = Corners(column, row);
        var (a, b, c, d) = (corners[0], corners[1], corners[2], corners[3]);
        return a + ((b - a) * fx) + ((c - a + ((a - b - c + d) * fx)) * fy);
    }

    /// <summary>Fractal noise from 0 to 1, for clouds, rock and worn grass.</summary>
    [MethodImpl(Hot)]
    public static float Cloudy(float x, float y, int octaves = 5)
    {
        var (sum, weight, total) = (0f, 0.5f, 0f);
        for (var i = 0; i < octaves; i++)
        {
            sum += weight * Blobs(x, y);
            total += weight;
            // Rotating each octave hides the grid.
            (x, y) = ((x * 1.6f) - (y * 1.2f) + 7.3f, (x * 1.2f) + (y * 1.6f) + 3.1f);
            weight *= 0.5f;
        }
        return sum / total;
    }

    private static float Rounded(float share) => share * share * (3 - (2 * share));

    /// <summary>Hashes a cell's four corners at once, because this runs for millions of pixels.</summary>
    private static Vector128<float> Corners(int column, int row)
    {
        var columns = Vector128.Create(column) + Vector128.Create(0, 1, 0, 1);
        var rows = Vector128.Create(row) + Vector128.Create(0, 0, 1, 1);
        var bits = ((columns * 374761393) + (rows * 668265263)).AsUInt32();
        bits = (bits ^ (bits >>> 13)) * 1274126177;
        bits = (bits ^ (bits >>> 16)) & Vector128.Create(0xffffffu);
        return Vector128.ConvertToSingle(bits.AsInt32()) * (1 / 16777216f);
    }
}
