using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Input;

namespace Sulvaret.Engine.Interface;

/// <summary>Answers a click, a tap or its key. Not interactable, it looks disabled and answers nothing.</summary>
public sealed class Button : Graphic, IPointerTarget
{
    private const float PressedFor = 0.06f;
    private const float PressedDarkening = 0.92f;

    private double pressedUntil = double.MinValue;
    private bool isHeld;

    public event Action? Clicked;

    /// <summary>Somebody pointed at it and pressed while it could not answer.</summary>
    public event Action? Refused;

    public bool Interactable { get; set; } = true;

    /// <summary>Shown as the choice made; it then keeps its look even while it cannot be pressed.</summary>
    public bool IsChosen { get; set; }

    /// <summary>Answers when the pointer goes down instead of up, for controls whose timing counts.</summary>
    public bool IsInstant { get; set; }

    public ButtonLook Look { get; set; } = ButtonLook.Bare;

    public float Corner { get; set; }

    /// <summary>Keys that press the button while it can be seen.</summary>
    public Key Key { get; set; }

    public Key PadKey { get; set; }

    /// <summary>The pointer went down on it and is not up yet, wherever it is now.</summary>
    public bool IsHeld => isHeld;

    public bool IsPressed => isHeld || World.Clock.RealTime < pressedUntil;

    public bool CanBePressed => Interactable && IsActiveAndEnabled;

    internal bool HasFocus => World.Interface.Focus == this;

    /// <summary>The light plate belongs to it: it is the choice made or, in a menu, the one that Enter takes.</summary>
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
        if (CanBePressed)
        {
            pressedUntil = World.Clock.RealTime + PressedFor;
            if (!IsInstant)
            {
                World.Interface.TellPress();
            }
            Clicked?.Invoke();
        }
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
