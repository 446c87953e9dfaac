using System.Runtime.CompilerServices;

namespace Sulvaret.Game;

/// <summary>Block letters for shirts, drawn as strokes of even width. Letters are 4 wide and 6 high.</summary>
internal static class Lettering
{
    private const float Width = 4;
    private const float Height = 6;
    private const float Gap = 1.7f;

    // Strokes as points "xy", x from the left, y from the top, "-" between strokes.
    private static readonly Dictionary<char, string> Strokes = new()
    {
        ['A'] = "06 01 10 30 41 46 - 03 43", ['B'] = "00 30 41 42 33 44 45 36 06 00 - 03 33",
        ['C'] = "41 30 10 01 05 16 36 45", ['D'] = "00 30 41 45 36 06 00", ['E'] = "40 00 06 46 - 03 33",
        ['F'] = "40 00 06 - 03 33", ['G'] = "41 30 10 01 05 16 36 45 43 23", ['H'] = "00 06 - 40 46 - 03 43",
        ['I'] = "20 26", ['J'] = "40 45 36 16 05", ['K'] = "00 06 - 40 03 46", ['L'] = "00 06 46", ['M'] = "06 00 25 40 46",
        ['N'] = "06 00 46 40", ['O'] = "10 30 41 45 36 16 05 01 10", ['P'] = "06 00 30 41 42 33 03",
        ['Q'] = "10 30 41 45 36 16 05 01 10 - 24 46", ['R'] = "06 00 30 41 42 33 03 - 23 46",
        ['S'] = "41 30 10 01 02 13 33 44 45 36 16 05", ['T'] = "00 40 - 20 26", ['U'] = "00 05 16 36 45 40",
        ['V'] = "00 26 40", ['W'] = "00 16 21 36 40", ['X'] = "00 46 - 40 06", ['Y'] = "00 23 40 - 23 26",
        ['Z'] = "00 40 06 46", ['-'] = "13 33", ['0'] = "10 30 41 45 36 16 05 01 10", ['1'] = "11 20 26 - 16 36",
        ['2'] = "01 10 30 41 42 06 46", ['3'] = "01 10 30 41 42 33 44 45 36 16 05 - 23 33", ['4'] = "36 30 04 44",
        ['5'] = "40 00 02 32 43 45 36 16 05", ['6'] = "41 30 10 01 05 16 36 45 44 33 03", ['7'] = "00 40 16",
        ['8'] = "10 30 41 42 33 44 45 36 16 05 04 13 02 01 10 - 13 33", ['9'] = "05 16 36 45 41 30 10 01 02 13 43",
    };

    /// <summary>Width of a text in pixels when its letters are this high.</summary>
    public static float Measure(string text, float height) =>
        MathF.Max(0, (text.Length * (Width + Gap)) - Gap) * height / Height;

    /// <summary>Calls <paramref name="paint"/> for each pixel that a stroke covers, with the share it covers.</summary>
    /// <param name="weight">Width of the strokes against the letter's height.</param>
    public static void Draw(string text, float centreX, float top, float height, float weight, Action<int, int, float> paint)
    {
        var scale = height / Height;
        var x = centreX - (Measure(text, height) / 2);
        foreach (var letter in text)
        {
            if (Strokes.TryGetValue(letter, out var strokes))
            {
                DrawLetter(LinesOf(strokes), new Vector2(x, top), scale, height * weight / 2, paint);
            }
            x += (Width + Gap) * scale;
        }
    }

    [MethodImpl(Grain.Hot)]
    private static void DrawLetter((Vector2 From, Vector2 To)[] lines, Vector2 corner, float scale, float radius, Action<int, int, float> paint)
    {
        var (low, high) = (corner - new Vector2(radius + 1), corner + (new Vector2(Width, Height) * scale) + new Vector2(radius + 1));
        for (var y = (int)low.Y; y <= high.Y; y++)
        {
            for (var x = (int)low.X; x <= high.X; x++)
            {
                var cover = Math.Clamp(radius + 0.5f - (Distance(lines, (new Vector2(x, y) - corner) / scale) * scale), 0, 1);
                if (cover > 0)
                {
                    paint(x, y, cover);
                }
            }
        }
    }

    private static (Vector2 From, Vector2 To)[] LinesOf(string strokes)
    {
        var lines = new List<(Vector2, Vector2)>();
        foreach (var stroke in strokes.Split(" - "))
        {
            var points = Array.ConvertAll(stroke.Split(' '), point => new Vector2(point[0] - '0', point[1] - '0'));
            for (var i = 1; i < points.Length; i++)
            {
                lines.Add((points[i - 1], points[i]));
            }
        }
        return [.. lines];
    }

    [MethodImpl(Grain.Hot)]
    private static float Distance((Vector2 From, Vector2 To)[] lines, Vector2 point)
    {
        var nearest = float.MaxValue;
        foreach (var (from, to) in lines)
        {
            var way = to - from;
            var along = Math.Clamp(Vector2.Dot(point - from, way) / way.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(point, from + (way * along)));
        }
        return MathF.Sqrt(nearest);
    }
}
