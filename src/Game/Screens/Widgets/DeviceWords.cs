using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

/// <summary>Has a child for each input device, named after it, and shows only the current device's.</summary>
public sealed class DeviceWords : Component, IFrameStep
{
    private InputDevice? shownFor;

    public void FrameStep()
    {
        var device = World.Input.LastDevice;
        if (device == shownFor)
        {
            return;
        }
        shownFor = device;
        foreach (var words in Transform.Children)
        {
            words.Object.SetActive(words.Object.Name == device.ToString());
        }
    }

    protected override void OnCreated() => FrameStep();
}
