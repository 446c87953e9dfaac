using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Input;

namespace Sulvaret.Engine.Interface;

/// <summary>Responds to a click, a tap or its key. When not interactable it looks disabled and ignores input.</summary>
public sealed class Button : Graphic, IPointerTarget
{
    private const float PressedFor = 0.06f;
    private const float PressedDarkening = 0.92f;

    private double pressedUntil = double.MinValue;
    private bool isHeld;

    public event Action? Clicked;

    /// <summary>Raised when the button is clicked while it is not interactable.</summary>
    public event Action? Refused;

    /// <summary>Raised with -1 or 1 when the player presses left or right on the focused button. The focus then stays on it.</summary>
    public event Action<int>? Turned;

    public bool Interactable { get; set; } = true;

    /// <summary>Shows the button as selected. It keeps that look even when it is not interactable.</summary>
    public bool IsChosen { get; set; }

    /// <summary>Fires on pointer down instead of pointer up, for controls where timing matters.</summary>
    public bool IsInstant { get; set; }

    public ButtonLook Look { get; set; } = ButtonLook.Bare;

    public float Corner { get; set; }

    /// <summary>The key and gamepad button that press this button while it is visible.</summary>
    public Key Key { get; set; }

    public Key PadKey { get; set; }

    /// <summary>True from a pointer press on the button until its release, wherever the pointer moves.</summary>
    public bool IsHeld => isHeld;

    public bool IsPressed => isHeld || World.Clock.RealTime < pressedUntil;

    public bool CanBePressed => Interactable && IsActiveAndEnabled;

    internal bool HasFocus => World.Interface.Focus == this;

    /// <summary>True if the button is highlighted: it is either selected or, in a menu, focused.</summary>
    internal bool IsLight => IsChosen || IsLit;

    private bool IsLit => HasFocus && !IsChosen && Look.FocusFill is not null;

    private bool HasHover => World.Interface.Hovered == this;

    internal Color InkNow => Group is { } group && group.Covered != this ? RestingInk
        : IsLit ? Look.FocusInk
        : IsChosen ? Look.ChosenInk
        : RestingInk;

    private Color RestingInk => Interactable || IsChosen ? Look.Ink : Look.DisabledInk;

    private ChoiceGroup? Group => Object.Parent?.GetComponent<ChoiceGroup>();

    public void Click()
    {
        if (CanBePressed && World.Interface.Screens.Admit(this))
        {
            pressedUntil = World.Clock.RealTime + PressedFor;
            if (!IsInstant)
            {
                World.Interface.TellPress();
            }
            Clicked?.Invoke();
        }
    }

    /// <summary>Returns false if left and right move the focus instead.</summary>
    internal bool Turn(int way)
    {
        if (Turned is null)
        {
            return false;
        }
        World.Interface.TellPress();
        Turned(way);
        return true;
    }

    public void RemoveListeners() => Clicked = null;

    void IPointerTarget.PointerDown(Vector2 point)
    {
        isHeld = Interactable;
        if (!Interactable)
        {
            Refused?.Invoke();
        }
        if (IsInstant)
        {
            Click();
        }
    }

    void IPointerTarget.PointerMove(Vector2 point)
    {
    }

    void IPointerTarget.PointerUp(Vector2 point, bool isInside)
    {
        isHeld = false;
        if (isInside && !IsInstant)
        {
            Click();
        }
    }

    protected override void OnDisabled() => isHeld = false;

    protected internal override void Draw(Brush brush, Area area)
    {
        if (Group is null)
        {
            DrawPlate(brush, area, IsLight);
        }
        if (Look != ButtonLook.Bare && ((HasFocus && !IsLit) || HasHover))
        {
            brush.Outline(area.Inset(6), brush.Ink, 4, Corner);
        }
    }

    internal void DrawPlate(Brush brush, Area area, bool isLight)
    {
        var fill = isLight ? IsLit ? Look.FocusFill!.Value : Look.ChosenFill
            : Interactable || IsChosen ? Look.Fill
            : Look.DisabledFill;
        if (IsPressed)
        {
            fill = fill with { R = fill.R * PressedDarkening, G = fill.G * PressedDarkening, B = fill.B * PressedDarkening };
        }
        brush.Plate(area, fill, Corner);
        if (Look.Line.A > 0 && !isLight)
        {
            brush.Outline(area, Look.Line, 2, Corner);
        }
    }
}
