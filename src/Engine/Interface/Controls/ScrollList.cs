namespace Sulvaret.Engine.Interface;

/// <summary>
/// A column or grid of tiles that scrolls vertically. A scroll bar appears to its right if the contents do not fit.
/// </summary>
public sealed class ScrollList : Scroller
{
    private const float Step = 120;
    private const float CoastTime = 0.3f;

    private float? goal;

    /// <summary>
    /// Scroll speed in reference pixels per second, positive when the contents move up. It decays, so set it every
    /// frame for a steady scroll. Ignored while the player is holding the list.
    /// </summary>
    public float Velocity { get; set; }

    /// <summary>The maximum scroll position; 0 if everything fits.</summary>
    public float End => MathF.Max(0, Length - View.Height);

    internal override bool IsLevel => false;

    internal override bool IsMoving => IsHeld || goal is not null || Velocity != 0;

    internal override bool HasMore => End > 0;

    public void MoveTo(float position) => (Position, goal, Velocity) = (position, null, 0);

    public override void FrameStep()
    {
        const float slowest = 8;
        if (IsHeld)
        {
            return;
        }
        if (goal is { } wanted)
        {
            if (GlideTo(wanted))
            {
                goal = null;
            }
        }
        else if (Velocity != 0)
        {
            Position += Velocity * World.Clock.RealFrameTime;
            Velocity *= MathF.Exp(-World.Clock.RealFrameTime / CoastTime);
            if (MathF.Abs(Velocity) < slowest || Position < 0 || Position > End)
            {
                Velocity = 0;
            }
        }
    }

    internal override void Hold()
    {
        base.Hold();
        (goal, Velocity) = (null, 0);
    }

    internal override bool Push(int way) => Glide((goal ?? Position) + (way * Step));

    internal void TurnPage(int way) => Glide((goal ?? Position) + (way * (View.Height - Step)));

    internal override void Turn(float notches) => Glide((goal ?? Position) - (notches * Step));

    internal override void Reveal(Element part, bool glides)
    {
        var (from, to) = SpanOf(part);
        var seen = goal ?? Position;
        var wanted = Math.Clamp(MathF.Min(from, MathF.Max(seen, to - View.Height)), 0, End);
        if (glides)
        {
            Glide(wanted);
        }
        else if (wanted != seen)
        {
            // After a jump, centre the item so that its neighbours on both sides give some context.
            MoveTo(((from + to) - View.Height) / 2);
        }
    }

    protected override void Coast(float speed) => Velocity = speed;

    protected override float FindStart()
    {
        Position = Math.Clamp(Position, 0, End);
        return -Position;
    }

    protected internal override void Draw(Brush brush, Area area)
    {
        const float distance = 8;
        const float breadth = 6;
        const float shortest = 48;
        if (!HasMore)
        {
            return;
        }
        var lane = new Area(area.Right + distance, area.Y, breadth, area.Height);
        var length = MathF.Max(shortest, area.Height * View.Height / Length);
        var color = ColorOn(brush);
        brush.Plate(lane, color with { A = color.A * 0.25f }, breadth / 2);
        brush.Plate(lane with { Y = area.Y + ((area.Height - length) * Position / End), Height = length }, color, breadth / 2);
    }

    private bool Glide(float position)
    {
        var wanted = Math.Clamp(position, 0, End);
        if (wanted == (goal ?? Position))
        {
            return false;
        }
        (goal, Velocity) = (wanted, 0);
        return true;
    }
}
