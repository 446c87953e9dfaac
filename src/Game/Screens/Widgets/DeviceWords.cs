using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

/// <summary>Holds the same words for each device, under its name, and shows those for the device in hand.</summary>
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
