using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Draws ball paths over a camera's view of the same area. All the paths grow together.</summary>
public sealed class FlightLines : Graphic
{
    private const float Thickness = 5;
    private const float Edge = 6;
    private const float MarkThickness = 2.5f;
    private const float Dash = 22;
    private const float Gap = 12;
    private const float SteepEnough = 0.8f;

    private IReadOnlyList<Flight> flights = [];
    private float growingTime;
    private double start;

    public Camera? Camera { get; set; }

    /// <summary>Ground markings, drawn as thin lines when the camera looks steeply down.</summary>
    public IReadOnlyList<Vector3[]> Marks { get; set; } = [];

    public void Show(IReadOnlyList<Flight> paths, float seconds) => (flights, growingTime, start) = (paths, seconds, World.Clock.RealTime);

    protected override void Draw(Brush brush, Area area)
    {
        if (Camera is not { IsActiveAndEnabled: true } camera)
        {
            return;
        }
        camera.Viewport = World.Interface.ShareOfWindow(area);
        var growth = World.Interface.Motion.Progress(start, growingTime);
        if (camera.Transform.Forward.Y < -SteepEnough)
        {
            foreach (var mark in Marks)
            {
                Draw(brush, area, camera, mark, 1, MarkThickness, World.Interface.Styles.Color("Mute"));
            }
        }
        foreach (var flight in flights)
        {
            if (flight.HasEdge)
            {
                Draw(brush, area, camera, flight.Points, growth, Thickness + Edge, Color.White);
            }
            Draw(brush, area, camera, flight.Points, growth, Thickness, flight.Color, flight.IsDashed);
        }
    }

    private static void Draw(Brush brush, Area area, Camera camera, IReadOnlyList<Vector3> points, float growth, float thickness, Color color, bool isDashed = false)
    {
        var shown = (points.Count - 1) * growth;
        var last = PlaceOf(area, camera, points[0]);
        var drawn = 0f;
        for (var i = 0; i < shown; i++)
        {
            var next = PlaceOf(area, camera, Vector3.Lerp(points[i], points[i + 1], MathF.Min(1, shown - i)));
            if (isDashed)
            {
                DrawDashes(brush, last, next, drawn, thickness, color);
                drawn += Vector2.Distance(last, next);
            }
            else
            {
                brush.Line(last, next, thickness, color);
            }
            last = next;
        }
    }

    /// <param name="drawn">The length of the line before this segment.</param>
    private static void DrawDashes(Brush brush, Vector2 from, Vector2 to, float drawn, float thickness, Color color)
    {
        var length = Vector2.Distance(from, to);
        for (var dash = -(drawn % (Dash + Gap)); dash < length; dash += Dash + Gap)
        {
            var (begin, end) = (MathF.Max(0, dash), MathF.Min(length, dash + Dash));
            if (begin < end)
            {
                brush.Line(Vector2.Lerp(from, to, begin / length), Vector2.Lerp(from, to, end / length), thickness, color);
            }
        }
    }

    private static Vector2 PlaceOf(Area area, Camera camera, Vector3 point)
    {
        var share = camera.ToViewport(point);
        return new Vector2(area.X + (share.X * area.Width), area.Bottom - (share.Y * area.Height));
    }
}
