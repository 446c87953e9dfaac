using SDL;
using Sulvaret.Engine.Host;

namespace Sulvaret.Engine.Desktop.Window;

/// <summary>
/// Host services for a windowed game. It can exist before the window does, so that the world can load in the meantime.
/// </summary>
public sealed class WindowHost : IHostServices
{
    internal InputDevices Devices { get; } = new();

    public string AccountName => Environment.UserName;

    public bool CanRumble => Devices.CanRumble;

    public bool Copy(string text) => SDL3.SDL_SetClipboardText(text);

    public void Rumble(float strength, float seconds) => Devices.Rumble(strength, seconds);
}
