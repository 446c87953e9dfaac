using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Draws ball tracking on the ground: the ball's path, the strip between the wickets, marks at the bounce and the pad, and the
/// predicted path beyond the pad in a different colour.
/// </summary>
internal sealed class TrackedFlight
{
    private const float LineWidth = 0.06f;
    private const float PitchMark = 0.11f;

    /// <summary>Above the pitch's own lines and shadows.</summary>
    private const float AboveGround = 0.03f;

    private static readonly Rgba Flown = Rgba.Hex(0xff5b38);
    private static readonly Rgba Foretold = Rgba.Hex(0xffd23f);
    private static readonly Rgba Strip = Rgba.Hex(0x2b6bff).WithAlpha(0.42f);

    private readonly SceneObject root;
    private readonly SceneObject pitchMark;
    private readonly SceneObject padMark;
    private readonly LineRenderer flown;
    private readonly LineRenderer foretold;

    public TrackedFlight(SceneObject parent, MeshRenderer ball, float wicket)
    {
        root = new SceneObject("TrackedFlight", parent);
        // Anything on the strip is in line.
        const float half = BallTracking.LineHalfWidth;
        var flat = new Material("line") { Blend = BlendMode.Alpha, Order = 20, WritesDepth = false, IsDoubleSided = true };
        Add("strip", Fan([new(-half, 0, -wicket), new(half, 0, -wicket), new(half, 0, wicket), new(-half, 0, wicket)], Strip), flat)
            .Position = new Vector3(0, AboveGround, 0);
        pitchMark = Add("pitched", Fan([.. Enumerable.Range(0, 32).Select(static i => PointOnCircle(i / 32f) * PitchMark)], Rgba.White), flat);
        new SceneObject("middle", pitchMark) { Position = new Vector3(0, 0.002f, 0) }.AddComponent(new MeshRenderer
        {
            Mesh = Fan([.. Enumerable.Range(0, 32).Select(static i => PointOnCircle(i / 32f) * (PitchMark * 0.72f))], Flown), Material = flat,
        });
        padMark = Add("met the pad", ball.Mesh!, ball.Material!);
        (flown, foretold) = (AddLine(Flown), AddLine(Foretold));
        root.SetActive(false);
    }

    /// <param name="end">Index in the path to draw up to.</param>
    /// <param name="tail">Metres of line behind the ball.</param>
    /// <returns>The ball's position.</returns>
    public Vector3 Show(ReviewEvidence evidence, float end, float tail)
    {
        var path = evidence.Path;
        root.SetActive(true);
        var pad = evidence.PadAt < 0 ? path.Length - 1 : evidence.PadAt;
        var ball = At(path, end);
        var first = 0;
        while (first < path.Length - 1 && path[first].Z < ball.Z - tail)
        {
            first++;
        }
        Draw(flown, path, first, MathF.Min(end, pad));
        flown.StartColor = first > 0 ? Flown.WithAlpha(0) : Flown;
        Draw(foretold, path, pad, end);
        Mark(pitchMark, path, evidence.PitchedAt, end);
        Mark(padMark, path, evidence.PadAt, end);
        pitchMark.Position = pitchMark.Position with { Y = AboveGround + 0.004f };
        return ball;
    }

    public void Hide() => root.SetActive(false);

    private static Vector3 At(Vector3[] path, float index)
    {
        var low = Math.Clamp((int)index, 0, path.Length - 1);
        return Vector3.Lerp(path[low], path[Math.Min(low + 1, path.Length - 1)], index - low);
    }

    private static void Draw(LineRenderer line, Vector3[] path, float from, float to)
    {
        line.Points.Clear();
        for (var i = (int)from; i < to; i++)
        {
            line.Points.Add(path[i]);
        }
        if (to > from)
        {
            line.Points.Add(At(path, to));
        }
    }

    private static void Mark(SceneObject mark, Vector3[] path, int index, float end)
    {
        mark.SetActive(index >= 0 && end >= index);
        if (mark.IsActiveSelf)
        {
            mark.Position = path[index];
        }
    }

    private SceneObject Add(string name, Mesh mesh, Material material)
    {
        var shown = new SceneObject(name, root);
        shown.AddComponent(new MeshRenderer { Mesh = mesh, Material = material });
        return shown;
    }

    private LineRenderer AddLine(Rgba color) =>
        new SceneObject("line", root).AddComponent(new LineRenderer { Width = LineWidth, StartColor = color, EndColor = color });

    private static Vector3 PointOnCircle(float share)
    {
        var (sin, cos) = MathF.SinCos(share * MathF.Tau);
        return new Vector3(cos, 0, sin);
    }

    /// <summary>Builds a flat polygon as a triangle fan.</summary>
    private static Mesh Fan(Vector3[] corners, Rgba color) => new(
        "mark",
        [.. corners.Select(corner => new MeshVertex(corner, Vector3.UnitY, default, color, Rgba.White))],
        [.. Enumerable.Range(1, corners.Length - 2).SelectMany(static i => new[] { 0, i, i + 1 })]);
}
