using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Sulvaret.Game;

/// <summary>Smooth random patterns on a plane: always the same ones, so that a ground looks the same every day.</summary>
internal static class Grain
{
    /// <summary>For what runs millions of times right after the start, before the runtime thinks it worth its best code.</summary>
    public const MethodImplOptions Hot = MethodImplOptions.AggressiveOptimization;

    /// <summary>Blobs about one unit wide, 0 to 1.</summary>
    [MethodImpl(Hot)]
    public static float Blobs(float x, float y)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (fx, fy) = (Rounded(x - column), Rounded(y - row));
        var corners = Corners(column, row);
        var (a, b, c, d) = (corners[0], corners[1], corners[2], corners[3]);
        return a + ((b - a) * fx) + ((c - a + ((a - b - c + d) * fx)) * fy);
    }

    /// <summary>Blobs upon finer blobs, as in clouds, rock and worn grass; 0 to 1.</summary>
    [MethodImpl(Hot)]
    public static float Cloudy(float x, float y, int octaves = 5)
    {
        var (sum, weight, total) = (0f, 0.5f, 0f);
        for (var i = 0; i < octaves; i++)
        {
            sum += weight * Blobs(x, y);
            total += weight;
            // Turning each octave hides the grid.
            (x, y) = ((x * 1.6f) - (y * 1.2f) + 7.3f, (x * 1.2f) + (y * 1.6f) + 3.1f);
            weight *= 0.5f;
        }
        return sum / total;
    }

    private static float Rounded(float share) => share * share * (3 - (2 * share));

    /// <summary>The luck of a square's four corners at once: textures of millions of pixels ask for it.</summary>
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
