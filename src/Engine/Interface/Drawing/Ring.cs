namespace Sulvaret.Engine.Interface;

/// <summary>A partly filled ring, or a pie if <see cref="Band"/> is 0.</summary>
public sealed class Ring : Graphic
{
    /// <summary>0 to 1.</summary>
    public float Share { get; set; } = 1;

    /// <summary>The ring's thickness; 0 fills it to the centre.</summary>
    public float Band { get; set; }

    /// <summary>The start angle, in degrees clockwise from the top.</summary>
    public float Start { get; set; }

    public bool IsCounterclockwise { get; set; }

    protected internal override void Draw(Brush brush, Area area)
    {
        var sweep = 360 * Math.Clamp(Share, 0, 1);
        brush.Ring(area, ColorOn(brush), Band, IsCounterclockwise ? Start - sweep : Start, sweep);
    }
}
