using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// Shows a part of its children, which together are longer than itself. They move by drag, wheel and keys, in real
/// time, and whatever lies outside can be neither seen nor pressed.
/// </summary>
public abstract class Scroller : Graphic, IFrameStep
{
    /// <summary>A second's part in which a glide covers most of its way.</summary>
    private const float GlideTime = 0.055f;

    private float speed;

    /// <summary>How far the children have moved, in reference pixels.</summary>
    public float Position { get; protected set; }

    /// <summary>The player holds it.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Left and right instead of up and down.</summary>
    internal abstract bool IsLevel { get; }

    internal abstract bool IsMoving { get; }

    /// <summary>Whether its children could move at all.</summary>
    internal abstract bool HasMore { get; }

    /// <summary>The place in which its children are seen, in the element's own pixels.</summary>
    protected Area View { get; private set; }

    /// <summary>Length of all children with the room between them.</summary>
    protected float Length { get; private set; }

    /// <summary>Where the first child begins, from the beginning of the view.</summary>
    protected float Start { get; private set; }

    public abstract void FrameStep();

    /// <summary>Called by layout, which places the children from the start that this gives.</summary>
    internal float Arrange(Area view, float length, float pixelsToUnit)
    {
        (View, Length) = (view, length);
        // Whole pixels, or plates and letters would round apart while they move.
        Start = MathF.Round(FindStart() * pixelsToUnit) / pixelsToUnit;
        return Start;
    }

    /// <summary>Moves on by one step to either side, as for an arrow key; false at the end.</summary>
    internal abstract bool Push(int way);

    internal abstract void Turn(float notches);

    /// <summary>Brings a part of its contents into view.</summary>
    internal abstract void Reveal(Element part, bool glides);

    /// <summary>Puts the children where they belong at once, if that is still to do; true when they have moved.</summary>
    internal virtual bool Settle() => false;

    internal virtual void Hold()
    {
        IsHeld = true;
        speed = 0;
    }

    internal void Pull(float way)
    {
        const float memory = 0.04f;
        Position -= way;
        if (World.Clock.RealFrameTime is > 0 and var seconds)
        {
            speed = float.Lerp(-way / seconds, speed, MathF.Exp(-seconds / memory));
        }
    }

    internal void LetGo()
    {
        const float still = 30;
        IsHeld = false;
        Coast(World.Interface.Motion.IsReduced || MathF.Abs(speed) < still ? 0 : speed);
    }

    /// <summary>Goes on after the player has let go, at the speed that he gave.</summary>
    protected abstract void Coast(float speed);

    protected abstract float FindStart();

    /// <summary>Goes a frame's part of the way to a position; true on arrival.</summary>
    protected bool GlideTo(float goal)
    {
        const float near = 0.5f;
        Position = World.Interface.Motion.IsReduced || MathF.Abs(goal - Position) < near
            ? goal
            : float.Lerp(goal, Position, MathF.Exp(-World.Clock.RealFrameTime / GlideTime));
        return Position == goal;
    }

    /// <summary>Where an element that has been laid out lies among the contents.</summary>
    protected (float From, float To) SpanOf(Element element)
    {
        var area = element.OwnBounds;
        return IsLevel
            ? (area.X - View.X - Start, area.Right - View.X - Start)
            : (area.Y - View.Y - Start, area.Bottom - View.Y - Start);
    }

    protected override void OnCreated() => Object.RequireComponent<Element>().Scroller = this;

    protected override void OnDisabled() => IsHeld = false;
}
