using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Input;

namespace Sulvaret.Engine.Interface;

/// <summary>An on-screen stick that feeds two named axes; arrow keys and a gamepad's left stick move it too.</summary>
public sealed class Stick : Graphic, IPointerTarget
{
    private const float DeadZone = 0.15f;

    private Vector2 drag;
    private bool isDragged;
    private bool isLeftAside;

    public string HorizontalAxis { get; set; } = "";

    public string VerticalAxis { get; set; } = "";

    /// <summary>
    /// Leaves the knob where the pointer releases it, even after the stick is hidden and shown again. This frees a
    /// mouse-only player to click a button.
    /// </summary>
    public bool StaysPut { get; set; }

    /// <summary>The knob's offset from the centre, with a length of at most 1. Right and up are positive.</summary>
    public Vector2 Value { get; private set; }

    public Color KnobColor { get; set; } = Color.White;

    public Color ArrowColor { get; set; }

    public Color ChosenArrowColor { get; set; }

    public VectorImage? Arrow { get; set; }

    /// <summary>Releases the knob and returns it to the centre.</summary>
    public void Centre()
    {
        isDragged = isLeftAside = false;
        Turn(Vector2.Zero);
    }

    internal void Follow(InputState input)
    {
        var keys = new Vector2(
            Held(input, Key.Right) - Held(input, Key.Left), Held(input, Key.Up) - Held(input, Key.Down));
        var pad = input.LeftStick.Length() < DeadZone ? Vector2.Zero : input.LeftStick;
        isLeftAside &= keys == Vector2.Zero && pad == Vector2.Zero;
        Turn(isDragged || isLeftAside ? drag : keys != Vector2.Zero ? keys : pad);
    }

    void IPointerTarget.PointerDown(Vector2 point)
    {
        isDragged = true;
        Drag(point);
    }

    void IPointerTarget.PointerMove(Vector2 point)
    {
        if (isDragged)
        {
            Drag(point);
        }
    }

    void IPointerTarget.PointerUp(Vector2 point, bool isInside)
    {
        // A knob dragged back near the centre recentres even with StaysPut.
        const float middle = 0.3f;
        var stays = StaysPut && drag.Length() > middle;
        Centre();
        isLeftAside = stays;
    }

    protected override void OnDisabled()
    {
        var wasLeftAside = isLeftAside;
        Centre();
        isLeftAside = wasLeftAside;
    }

    protected internal override void Draw(Brush brush, Area area)
    {
        var radius = area.Width / 2;
        brush.Plate(area, ColorOn(brush), radius);
        if (Arrow is { } arrow)
        {
            for (var i = 0; i < 8; i++)
            {
                var angle = i * MathF.PI / 4;
                var direction = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
                var isChosen = Value.Length() > 0.2f && Vector2.Dot(Vector2.Normalize(Value), direction) > 0.924f;
                var size = radius * (isChosen ? 0.2f : 0.125f);
                var at = area.Centre + (new Vector2(direction.X, -direction.Y) * radius * 0.83f);
                brush.Vector(
                    arrow, new Area(at.X - (size / 2), at.Y - (size / 2), size, size), isChosen ? ChosenArrowColor : ArrowColor,
                    turn: i * 45);
            }
        }
        var knob = radius * 0.383f;
        var centre = area.Centre + (new Vector2(Value.X, -Value.Y) * (radius - knob) * 0.7f);
        brush.Plate(new Area(centre.X - knob, centre.Y - knob, knob * 2, knob * 2), KnobColor, knob);
    }

    private void Drag(Vector2 point)
    {
        var area = GetComponent<Element>()!.Bounds;
        var pull = (point - area.Centre) / (area.Width * 0.35f);
        drag = new Vector2(pull.X, -pull.Y);
        Turn(drag);
    }

    private void Turn(Vector2 value)
    {
        Value = value.Length() > 1 ? Vector2.Normalize(value) : value;
        World.Input.SetAxis(HorizontalAxis, Value.X);
        World.Input.SetAxis(VerticalAxis, Value.Y);
    }

    private static int Held(InputState input, Key key) => input.IsHeld(key) ? 1 : 0;
}
