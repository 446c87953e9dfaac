namespace Sulvaret.FigureMaker;

/// <summary>
/// Simplifies a mesh by collapsing edges, starting with those whose new vertex strays least from the surrounding
/// planes.
/// </summary>
internal sealed class Thinning
{
    private readonly Surface surface;
    private readonly List<Vector3> points;
    private readonly List<int> corners;
    private readonly double[][] errors;
    private readonly HashSet<int>[] trianglesAt;
    private readonly int[] versions;
    private readonly bool[] isGone;
    private readonly PriorityQueue<Collapse, double> queue = new();
    private int left;

    private Thinning(Surface surface)
    {
        this.surface = surface;
        points = surface.Points;
        corners = surface.Corners;
        errors = [.. points.Select(_ => new double[10])];
        trianglesAt = [.. points.Select(_ => new HashSet<int>())];
        versions = new int[points.Count];
        left = surface.TriangleCount;
        isGone = new bool[left];
    }

    public static void To(Surface surface, int triangles)
    {
        var thinning = new Thinning(surface);
        thinning.Weigh();
        thinning.Run(triangles);
    }

    private void Weigh()
    {
        var edges = new Dictionary<(int, int), int>();
        for (var triangle = 0; triangle < isGone.Length; triangle++)
        {
            var (a, b, c) = (corners[3 * triangle], corners[(3 * triangle) + 1], corners[(3 * triangle) + 2]);
            var normal = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
            var area = MathF.Max(normal.Length(), 1e-12f);
            foreach (var corner in (int[])[a, b, c])
            {
                AddPlane(corner, normal / area, points[a], area);
                trianglesAt[corner].Add(triangle);
            }
            foreach (var (from, to) in ((int, int)[])[(a, b), (b, c), (c, a)])
            {
                var key = from < to ? (from, to) : (to, from);
                edges[key] = edges.GetValueOrDefault(key) + 1;
            }
        }
        // A boundary edge is held in place by an extra plane perpendicular to its triangle.
        foreach (var ((a, b), count) in edges)
        {
            if (count != 1)
            {
                continue;
            }
            var triangle = 3 * trianglesAt[a].First(trianglesAt[b].Contains);
            var normal = Vector3.Cross(
                points[corners[triangle + 1]] - points[corners[triangle]], points[corners[triangle + 2]] - points[corners[triangle]]);
            var edge = points[b] - points[a];
            var standing = Vector3.Cross(normal, edge);
            if (standing.Length() > 1e-12f)
            {
                AddPlane(a, Vector3.Normalize(standing), points[a], edge.LengthSquared() * 8);
                AddPlane(b, Vector3.Normalize(standing), points[a], edge.LengthSquared() * 8);
            }
        }
        foreach (var (a, b) in edges.Keys)
        {
            Offer(a, b);
        }
    }

    private void AddPlane(int point, Vector3 normal, Vector3 on, double weight)
    {
        double a = normal.X, b = normal.Y, c = normal.Z, d = -Vector3.Dot(normal, on);
        double[] terms = [a * a, a * b, a * c, a * d, b * b, b * c, b * d, c * c, c * d, d * d];
        for (var i = 0; i < terms.Length; i++)
        {
            errors[point][i] += weight * terms[i];
        }
    }

    private double ErrorAt(int a, int b, Vector3 p)
    {
        double Sum(int i) => errors[a][i] + errors[b][i];
        return (Sum(0) * p.X * p.X) + (2 * Sum(1) * p.X * p.Y) + (2 * Sum(2) * p.X * p.Z) + (2 * Sum(3) * p.X)
            + (Sum(4) * p.Y * p.Y) + (2 * Sum(5) * p.Y * p.Z) + (2 * Sum(6) * p.Y) + (Sum(7) * p.Z * p.Z) + (2 * Sum(8) * p.Z) + Sum(9);
    }

    private void Offer(int a, int b)
    {
        var best = points[a];
        var least = double.MaxValue;
        for (var i = 0; i <= 4; i++)
        {
            var point = Vector3.Lerp(points[a], points[b], i / 4f);
            var error = ErrorAt(a, b, point);
            if (error < least)
            {
                (best, least) = (point, error);
            }
        }
        // Penalise long edges, so that flat areas keep evenly sized triangles.
        double length = Vector3.DistanceSquared(points[a], points[b]);
        queue.Enqueue(new Collapse(a, b, versions[a], versions[b], best), least + (length * length * 0.02) + (1e-12 * length));
    }

    private void Run(int triangles)
    {
        while (left > triangles && queue.TryDequeue(out var next, out _))
        {
            var (a, b) = (next.A, next.B);
            if (versions[a] == next.VersionA && versions[b] == next.VersionB && trianglesAt[a].Count > 0 && trianglesAt[b].Count > 0
                && KeepsShape(a, b) && !Flips(a, b, next.Point))
            {
                Join(a, b, next.Point);
            }
        }
        var kept = new List<int>();
        for (var triangle = 0; triangle < isGone.Length; triangle++)
        {
            if (!isGone[triangle])
            {
                kept.AddRange([corners[3 * triangle], corners[(3 * triangle) + 1], corners[(3 * triangle) + 2]]);
            }
        }
        surface.Keep(kept);
    }

    private HashSet<int> Neighbours(int point)
    {
        var found = new HashSet<int>();
        foreach (var triangle in trianglesAt[point])
        {
            for (var i = 0; i < 3; i++)
            {
                found.Add(corners[(3 * triangle) + i]);
            }
        }
        found.Remove(point);
        return found;
    }

    /// <summary>Joining two points that share more neighbours than triangles would pinch the surface.</summary>
    private bool KeepsShape(int a, int b)
    {
        var common = Neighbours(a);
        common.IntersectWith(Neighbours(b));
        return common.Count == trianglesAt[a].Count(trianglesAt[b].Contains);
    }

    private bool Flips(int a, int b, Vector3 to)
    {
        Span<Vector3> after = stackalloc Vector3[3];
        foreach (var moved in (int[])[a, b])
        {
            foreach (var triangle in trianglesAt[moved])
            {
                if (trianglesAt[a].Contains(triangle) && trianglesAt[b].Contains(triangle))
                {
                    continue;
                }
                var (x, y, z) = (points[corners[3 * triangle]], points[corners[(3 * triangle) + 1]], points[corners[(3 * triangle) + 2]]);
                var before = Vector3.Cross(y - x, z - x);
                (after[0], after[1], after[2]) = (x, y, z);
                for (var i = 0; i < 3; i++)
                {
                    after[i] = corners[(3 * triangle) + i] == moved ? to : after[i];
                }
                var now = Vector3.Cross(after[1] - after[0], after[2] - after[0]);
                if (Vector3.Dot(before, now) < 0.3f * before.Length() * now.Length())
                {
                    return true;
                }
            }
        }
        return false;
    }

    private void Join(int a, int b, Vector3 at)
    {
        points[a] = at;
        for (var i = 0; i < 10; i++)
        {
            errors[a][i] += errors[b][i];
        }
        foreach (var triangle in trianglesAt[b].ToArray())
        {
            if (trianglesAt[a].Contains(triangle))
            {
                isGone[triangle] = true;
                left--;
                for (var i = 0; i < 3; i++)
                {
                    trianglesAt[corners[(3 * triangle) + i]].Remove(triangle);
                }
                continue;
            }
            for (var i = 0; i < 3; i++)
            {
                if (corners[(3 * triangle) + i] == b)
                {
                    corners[(3 * triangle) + i] = a;
                }
            }
            trianglesAt[a].Add(triangle);
        }
        trianglesAt[b].Clear();
        versions[a]++;
        versions[b]++;
        foreach (var neighbour in Neighbours(a))
        {
            Offer(a, neighbour);
        }
    }

    private readonly record struct Collapse(int A, int B, int VersionA, int VersionB, Vector3 Point);
}
