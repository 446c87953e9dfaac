namespace Sulvaret.FigureMaker;

/// <summary>
/// A triangle mesh of a distance function's surface: sampled finely, simplified and projected back onto the surface.
/// </summary>
internal sealed class Surface
{
    public List<Vector3> Points { get; private set; } = [];

    public List<int> Corners { get; private set; } = [];

    public int TriangleCount => Corners.Count / 3;

    /// <param name="cell">Size of the sampling cells; shapes thinner than two of them get holes.</param>
    public static Surface Around(Func<Vector3, float> field, Vector3 low, Vector3 high, float cell)
    {
        var samples = new SampleGrid(field, low, high, cell);
        var surface = new Surface();
        var pointOf = surface.AddPoints(samples);
        surface.AddSquares(samples, pointOf);
        surface.Settle(field);
        return surface;
    }

    /// <summary>Adds one point in each cell that the surface passes through.</summary>
    /// <returns>The index of each cell's point, or -1 if it has none.</returns>
    private int[] AddPoints(SampleGrid samples)
    {
        var pointOf = new int[samples.Count];
        Array.Fill(pointOf, -1);
        for (var z = 0; z < samples.CountZ - 1; z++)
        {
            for (var y = 0; y < samples.CountY - 1; y++)
            {
                for (var x = 0; x < samples.CountX - 1; x++)
                {
                    if (samples.MeanCrossing(x, y, z) is { } point)
                    {
                        pointOf[samples.At(x, y, z)] = Points.Count;
                        Points.Add(point);
                    }
                }
            }
        }
        return pointOf;
    }

    /// <summary>
    /// Where an edge between two samples crosses the surface, joins the four cells around it with a quad.
    /// </summary>
    private void AddSquares(SampleGrid samples, int[] pointOf)
    {
        for (var z = 1; z < samples.CountZ - 1; z++)
        {
            for (var y = 1; y < samples.CountY - 1; y++)
            {
                for (var x = 1; x < samples.CountX - 1; x++)
                {
                    var isInside = samples.IsInside(x, y, z);
                    if (isInside != samples.IsInside(x + 1, y, z))
                    {
                        AddSquare(PointOf(x, y - 1, z - 1), PointOf(x, y, z - 1), PointOf(x, y, z), PointOf(x, y - 1, z));
                    }
                    if (isInside != samples.IsInside(x, y + 1, z))
                    {
                        AddSquare(PointOf(x - 1, y, z - 1), PointOf(x - 1, y, z), PointOf(x, y, z), PointOf(x, y, z - 1));
                    }
                    if (isInside != samples.IsInside(x, y, z + 1))
                    {
                        AddSquare(PointOf(x - 1, y - 1, z), PointOf(x, y - 1, z), PointOf(x, y, z), PointOf(x - 1, y, z));
                    }
                }
            }
        }

        int PointOf(int x, int y, int z) => pointOf[samples.At(x, y, z)];
    }

    private void AddSquare(int a, int b, int c, int d)
    {
        if (a < 0 || b < 0 || c < 0 || d < 0)
        {
            return;
        }
        Corners.AddRange(
            Vector3.DistanceSquared(Points[a], Points[c]) < Vector3.DistanceSquared(Points[b], Points[d])
                ? [a, b, c, a, c, d]
                : [a, b, d, b, c, d]);
    }

    /// <summary>Projects every point onto the surface.</summary>
    public void Settle(Func<Vector3, float> field)
    {
        const float longest = 0.01f;
        var points = Points;
        Parallel.For(0, points.Count, i =>
        {
            for (var round = 0; round < 3; round++)
            {
                var slope = Shapes.Gradient(field, points[i]);
                var steepness = slope.LengthSquared();
                if (steepness < 0.05f)
                {
                    return;
                }
                var step = slope * (field(points[i]) / steepness);
                var length = step.Length();
                points[i] -= length > longest ? step * (longest / length) : step;
            }
        });
    }

    /// <summary>Removes triangles that are completely hidden.</summary>
    public void Drop(Func<Vector3, bool> isHidden)
    {
        var kept = new List<int>();
        for (var i = 0; i < Corners.Count; i += 3)
        {
            if (!isHidden(Points[Corners[i]]) || !isHidden(Points[Corners[i + 1]]) || !isHidden(Points[Corners[i + 2]]))
            {
                kept.AddRange([Corners[i], Corners[i + 1], Corners[i + 2]]);
            }
        }
        Keep(kept);
    }

    /// <summary>Keeps only these triangles and the points they use.</summary>
    internal void Keep(List<int> corners)
    {
        var numbers = new Dictionary<int, int>();
        var points = new List<Vector3>();
        for (var i = 0; i < corners.Count; i++)
        {
            if (!numbers.TryGetValue(corners[i], out var number))
            {
                number = points.Count;
                numbers.Add(corners[i], number);
                points.Add(Points[corners[i]]);
            }
            corners[i] = number;
        }
        (Points, Corners) = (points, corners);
    }
}
