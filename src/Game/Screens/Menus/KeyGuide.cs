using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The key guide at the bottom of a screen, for the current input device.</summary>
public sealed class KeyGuide : Component, IFrameStep
{
    private Text text = null!;

    public void FrameStep()
    {
        var isPad = World.Input.LastDevice == InputDevice.Gamepad;
        var hasExit = World.Interface.Screens.Top?.Back != BackRule.Refused;
        text.Value = (isPad ? "STICK  Move      A  Select" : "ARROWS  Move      ENTER  Select")
            + (!hasExit ? "" : isPad ? "      B  Exit" : "      ESC  Exit");
    }

    protected override void OnCreated() => text = Object.RequireComponent<Text>();
}
