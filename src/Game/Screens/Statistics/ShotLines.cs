using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Draws shots over the picture of a camera that fills the same place. They grow from the bat, all together.</summary>
public sealed class ShotLines : Graphic
{
    private const float GrowingTime = 1.2f;
    private const float Thickness = 5;
    private const float Edge = 3;

    private readonly Color[] colors = new Color[7];
    private IReadOnlyList<ShotPath> shots = [];
    private double start;

    public Camera? Camera { get; set; }

    public void Show(IReadOnlyList<ShotPath> paths) => (shots, start) = (paths, World.Clock.RealTime);

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        Array.Fill(colors, styles.Color("Chalk"));
        (colors[2], colors[3], colors[4]) = (styles.Color("ShotTwo"), styles.Color("ShotThree"), styles.Color("ShotFour"));
        colors[5] = colors[6] = styles.Color("ShotSix");
    }

    protected override void Draw(Brush brush, Area area)
    {
        if (Camera is not { IsActiveAndEnabled: true } camera)
        {
            return;
        }
        camera.Viewport = World.Interface.ShareOfWindow(area);
        var growth = World.Interface.Motion.Progress(start, GrowingTime);
        foreach (var shot in shots)
        {
            if (shot.Runs == 4)
            {
                // Pure blue would vanish on turf.
                Draw(brush, area, camera, shot, growth, Thickness + Edge, Color.White);
            }
            Draw(brush, area, camera, shot, growth, Thickness, colors[Math.Clamp(shot.Runs, 0, colors.Length - 1)]);
        }
    }

    private static void Draw(Brush brush, Area area, Camera camera, ShotPath shot, float growth, float thickness, Color color)
    {
        var shown = (shot.Points.Count - 1) * growth;
        var last = PlaceOf(area, camera, shot.Points[0]);
        for (var i = 0; i < shown; i++)
        {
            var next = PlaceOf(area, camera, Vector3.Lerp(shot.Points[i], shot.Points[i + 1], MathF.Min(1, shown - i)));
            brush.Line(last, next, thickness, color);
            last = next;
        }
    }

    private static Vector2 PlaceOf(Area area, Camera camera, Vector3 point)
    {
        var share = camera.ToViewport(point);
        return new Vector2(area.X + (share.X * area.Width), area.Bottom - (share.Y * area.Height));
    }
}
