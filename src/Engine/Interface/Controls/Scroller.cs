using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// A scrolling view of children that do not all fit. It scrolls in real time by drag, wheel and keys. Anything outside
/// the view is clipped and cannot be pressed.
/// </summary>
public abstract class Scroller : Graphic, IFrameStep
{
    /// <summary>The time constant of a glide, in seconds.</summary>
    private const float GlideTime = 0.055f;

    private float speed;

    /// <summary>The scroll position in reference pixels.</summary>
    public float Position { get; protected set; }

    /// <summary>True while the player is holding it with the pointer.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>True if it scrolls horizontally.</summary>
    internal abstract bool IsLevel { get; }

    internal abstract bool IsMoving { get; }

    /// <summary>True if there is anything to scroll to.</summary>
    internal abstract bool HasMore { get; }

    /// <summary>The visible area, in the element's own pixels.</summary>
    protected Area View { get; private set; }

    /// <summary>The total length of the children, including gaps.</summary>
    protected float Length { get; private set; }

    /// <summary>The offset of the first child from the start of the view.</summary>
    protected float Start { get; private set; }

    public abstract void FrameStep();

    /// <summary>Called during layout. Returns the offset at which to place the first child.</summary>
    internal float Arrange(Area view, float length, float pixelsToUnit)
    {
        (View, Length) = (view, length);
        // Snap to whole pixels so that backgrounds and text do not round differently while scrolling.
        Start = MathF.Round(FindStart() * pixelsToUnit) / pixelsToUnit;
        return Start;
    }

    /// <summary>Scrolls one step either way, as for an arrow key. Returns false at the end.</summary>
    internal abstract bool Push(int way);

    internal abstract void Turn(float notches);

    /// <summary>Scrolls an element into view.</summary>
    internal abstract void Reveal(Element part, bool glides);

    /// <summary>Carries out any pending jump. Returns true if the children moved.</summary>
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

    /// <summary>Keeps scrolling after release, at the speed of the drag.</summary>
    protected abstract void Coast(float speed);

    protected abstract float FindStart();

    /// <summary>Eases towards a position by one frame. Returns true on arrival.</summary>
    protected bool GlideTo(float goal)
    {
        const float near = 0.5f;
        Position = World.Interface.Motion.IsReduced || MathF.Abs(goal - Position) < near
            ? goal
            : float.Lerp(goal, Position, MathF.Exp(-World.Clock.RealFrameTime / GlideTime));
        return Position == goal;
    }

    /// <summary>The extent of a laid-out element along the scroll axis, relative to the contents.</summary>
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
