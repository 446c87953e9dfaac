using SDL;
using Sulvaret.Engine.Host;

namespace Sulvaret.Engine.Desktop.Window;

/// <summary>The computer of a window. It may be there before the window is, for a world that gets ready meanwhile.</summary>
public sealed class WindowHost : IHostServices
{
    internal InputDevices Devices { get; } = new();

    public string AccountName => Environment.UserName;

    public bool CanRumble => Devices.CanRumble;

    public bool Copy(string text) => SDL3.SDL_SetClipboardText(text);

    public void Rumble(float strength, float seconds) => Devices.Rumble(strength, seconds);
}
