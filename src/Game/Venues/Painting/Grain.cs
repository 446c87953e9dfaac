namespace Sulvaret.Game;

/// <summary>Smooth random patterns on a plane: always the same ones, so that a ground looks the same every day.</summary>
internal static class Grain
{
    /// <summary>Blobs about one unit wide, 0 to 1.</summary>
    public static float Blobs(float x, float y)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (fx, fy) = (Ease(x - column), Ease(y - row));
        var (a, b) = (At(column, row), At(column + 1, row));
        var (c, d) = (At(column, row + 1), At(column + 1, row + 1));
        return a + ((b - a) * fx) + ((c - a + ((a - b - c + d) * fx)) * fy);
    }

    /// <summary>Blobs upon finer blobs, as in clouds, rock and worn grass; 0 to 1.</summary>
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

    /// <summary>0 below the first value, 1 above the second, smooth between; they may fall.</summary>
    public static float Step(float from, float to, float x) => Ease(Math.Clamp((x - from) / (to - from), 0, 1));

    private static float Ease(float x) => x * x * (3 - (2 * x));

    private static float At(int column, int row)
    {
        var bits = (uint)((column * 374761393) + (row * 668265263));
        bits = (bits ^ (bits >> 13)) * 1274126177;
        return ((bits ^ (bits >> 16)) & 0xffffff) / 16777216f;
    }
}
