using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A duck that waddles off with its bat, along the top of the plate of a batsman who is out for nought.</summary>
public sealed class DuckWalk : Graphic
{
    // Real seconds; matches the batsman's walk-off.
    private const float Length = 2.2f;
    private const float Step = 0.36f;

    private const float Size = 190;
    private const float Way = 460;

    // Waddle is in degrees to each side; Hop and Stride are in pixels.
    private const float Waddle = 7;
    private const float Hop = 10;
    private const float Stride = 16;

    private readonly List<(VectorImage Image, Color Color)> parts = [];
    private VectorImage foot = null!;
    private Color beak;
    private double since;

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        (foot, beak) = (styles.Icon("duck foot"), styles.Color("Ball"));
        foreach (var (part, color) in (ReadOnlySpan<(string, Color)>)
            [("bat", styles.Color("Chalk")), ("body", styles.Color("Yellow")), ("beak", beak), ("wing", styles.Color("Ink") with { A = 0.28f }), ("eye", styles.Color("Ink"))])
        {
            parts.Add((styles.Icon("duck " + part), color));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        since = World.Clock.RealTime;
    }

    protected override void Draw(Brush brush, Area area)
    {
        var time = (float)(World.Clock.RealTime - since);
        if (time >= Length)
        {
            return;
        }
        var step = time / Step * MathF.PI;
        var opacity = Math.Clamp(MathF.Min(time, Length - time) / 0.25f, 0, 1);
        var left = area.Centre.X - (Way / 2) + (Way * time / Length) - (Size / 2);
        for (var side = 0; side < 2; side++)
        {
            var swing = step + (side * MathF.PI);
            var place = new Area(left + (MathF.Cos(swing) * Stride), area.Bottom - Size - MathF.Max(0, MathF.Sin(swing) * Hop), Size, Size);
            brush.Vector(foot, place, beak with { A = opacity });
        }
        var body = new Area(left, area.Bottom - Size - (MathF.Abs(MathF.Sin(step)) * Hop / 2), Size, Size);
        foreach (var (image, color) in parts)
        {
            brush.Vector(image, body, color with { A = color.A * opacity }, turn: MathF.Sin(step) * Waddle);
        }
    }
}
