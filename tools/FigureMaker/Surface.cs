namespace Sulvaret.FigureMaker;

/// <summary>A triangle surface round a distance function: sampled finely, thinned out, and put back onto the function.</summary>
internal sealed class Surface
{
    public List<Vector3> Points { get; private set; } = [];

    public List<int> Corners { get; private set; } = [];

    public int TriangleCount => Corners.Count / 3;

    /// <param name="cell">Size of the sampling cells; shapes thinner than two of them get holes.</param>
    public static Surface Around(Func<Vector3, float> field, Vector3 low, Vector3 high, float cell)
    {
        var size = (high - low) / cell;
        var (countX, countY, countZ) = ((int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2);
        var values = new float[countX * countY * countZ];
        int At(int x, int y, int z) => (((z * countY) + y) * countX) + x;
        Parallel.For(0, countZ, z =>
        {
            for (var y = 0; y < countY; y++)
            {
                for (var x = 0; x < countX; x++)
                {
                    values[At(x, y, z)] = field(low + (new Vector3(x, y, z) * cell));
                }
            }
        });

        var surface = new Surface();
        var pointOf = new int[values.Length];
        Array.Fill(pointOf, -1);
        for (var z = 0; z < countZ - 1; z++)
        {
            for (var y = 0; y < countY - 1; y++)
            {
                for (var x = 0; x < countX - 1; x++)
                {
                    if (CrossingMiddle(x, y, z) is { } middle)
                    {
                        pointOf[At(x, y, z)] = surface.Points.Count;
                        surface.Points.Add(low + ((new Vector3(x, y, z) + middle) * cell));
                    }
                }
            }
        }
        for (var z = 1; z < countZ - 1; z++)
        {
            for (var y = 1; y < countY - 1; y++)
            {
                for (var x = 1; x < countX - 1; x++)
                {
                    var isInside = values[At(x, y, z)] < 0;
                    if (isInside != values[At(x + 1, y, z)] < 0)
                    {
                        Square(At(x, y - 1, z - 1), At(x, y, z - 1), At(x, y, z), At(x, y - 1, z));
                    }
                    if (isInside != values[At(x, y + 1, z)] < 0)
                    {
                        Square(At(x - 1, y, z - 1), At(x - 1, y, z), At(x, y, z), At(x, y, z - 1));
                    }
                    if (isInside != values[At(x, y, z + 1)] < 0)
                    {
                        Square(At(x - 1, y - 1, z), At(x, y - 1, z), At(x, y, z), At(x - 1, y, z));
                    }
                }
            }
        }
        surface.Settle(field);
        return surface;

        // The mean of the points where the cell's edges cross the surface.
        Vector3? CrossingMiddle(int x, int y, int z)
        {
            var sum = Vector3.Zero;
            var count = 0;
            for (var edge = 0; edge < 12; edge++)
            {
                var (axis, corner) = (edge / 4, edge & 3);
                var from = Vector3.Zero;
                from[(axis + 1) % 3] = corner & 1;
                from[(axis + 2) % 3] = corner >> 1;
                var to = from;
                to[axis] = 1;
                var a = values[At(x + (int)from.X, y + (int)from.Y, z + (int)from.Z)];
                var b = values[At(x + (int)to.X, y + (int)to.Y, z + (int)to.Z)];
                if (a < 0 != b < 0)
                {
                    sum += Vector3.Lerp(from, to, a / (a - b));
                    count++;
                }
            }
            return count > 0 ? sum / count : null;
        }

        void Square(int a, int b, int c, int d)
        {
            (a, b, c, d) = (pointOf[a], pointOf[b], pointOf[c], pointOf[d]);
            if (a < 0 || b < 0 || c < 0 || d < 0)
            {
                return;
            }
            var points = surface.Points;
            surface.Corners.AddRange(
                Vector3.DistanceSquared(points[a], points[c]) < Vector3.DistanceSquared(points[b], points[d])
                    ? [a, b, c, a, c, d]
                    : [a, b, d, b, c, d]);
        }
    }

    /// <summary>Moves every point onto the function.</summary>
    public void Settle(Func<Vector3, float> field)
    {
        const float longest = 0.01f;
        var points = Points;
        Parallel.For(0, points.Count, i =>
        {
            for (var round = 0; round < 3; round++)
            {
                var slope = Game.Shapes.Gradient(field, points[i]);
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

    /// <summary>Drops triangles of which nothing shows.</summary>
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
