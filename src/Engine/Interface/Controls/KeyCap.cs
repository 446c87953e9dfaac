using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>Shows the key that presses its parent button, using the name for the current input device.</summary>
public sealed class KeyCap : Component, IFrameStep
{
    private InputDevice shownFor = (InputDevice)(-1);
    private Button? button;
    private Text? text;
    private Element? element;

    public void FrameStep()
    {
        // Enter presses the focused button, so hide the Enter cap while another button has the focus.
        if (button is { Key: Key.Enter } && element is not null)
        {
            var isTrue = World.Interface.Focus is null || World.Interface.Focus == button;
            element.Opacity = isTrue ? 1 : 0;
            element.Width = isTrue ? null : 0;
        }
        var device = World.Input.LastDevice == InputDevice.Gamepad ? InputDevice.Gamepad : InputDevice.Keyboard;
        if (device == shownFor || button is null || text is null)
        {
            return;
        }
        shownFor = device;
        text.Value = NameOf(device == InputDevice.Gamepad ? button.PadKey : button.Key);
    }

    protected override void OnCreated()
    {
        button = Object.GetComponentInParents<Button>();
        element = GetComponent<Element>();
        text = Object.GetComponentBelow<Text>();
        FrameStep();
    }

    private static string NameOf(Key key) => key switch
    {
        Key.None => "",
        Key.Escape => "ESC",
        >= Key.D0 and <= Key.D9 => ((char)('0' + (key - Key.D0))).ToString(),
        Key.PadSouth => "A",
        Key.PadEast => "B",
        Key.PadWest => "X",
        Key.PadNorth => "Y",
        Key.PadLeftShoulder => "LB",
        Key.PadRightShoulder => "RB",
        Key.PadLeftTrigger => "LT",
        Key.PadRightTrigger => "RT",
        Key.PadLeft => "LEFT",
        Key.PadRight => "RIGHT",
        Key.PadUp => "UP",
        Key.PadDown => "DOWN",
        Key.PadStart => "START",
        Key.PadBack => "BACK",
        _ => key.ToString().ToUpperInvariant(),
    };
}
