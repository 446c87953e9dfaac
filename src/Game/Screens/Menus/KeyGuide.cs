using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Says at the foot of the first screen which keys work a menu, on the device in hand.</summary>
public sealed class KeyGuide : Component, IFrameStep
{
    private Text text = null!;

    public void FrameStep() => text.Value = World.Input.LastDevice == InputDevice.Gamepad
        ? "STICK  Move      A  Select      B  Exit"
        : "ARROWS  Move      ENTER  Select      ESC  Exit";

    protected override void OnCreated() => text = Object.RequireComponent<Text>();
}
