namespace Sulvaret.Engine.Interface;

/// <summary>A ring that is filled as far as its share says, or a pie where it has no band.</summary>
public sealed class Ring : Graphic
{
    /// <summary>0 to 1.</summary>
    public float Share { get; set; } = 1;

    /// <summary>Breadth of the ring; 0 fills it to the middle.</summary>
    public float Band { get; set; }

    /// <summary>Where it begins to fill: degrees clockwise from the top.</summary>
    public float Start { get; set; }

    public bool IsCounterclockwise { get; set; }

    protected internal override void Draw(Brush brush, Area area)
    {
        var sweep = 360 * Math.Clamp(Share, 0, 1);
        brush.Ring(area, ColorOn(brush), Band, IsCounterclockwise ? Start - sweep : Start, sweep);
    }
}
