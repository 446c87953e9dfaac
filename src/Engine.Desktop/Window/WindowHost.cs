using SDL;
using Sulvaret.Engine.Host;

namespace Sulvaret.Engine.Desktop.Window;

internal sealed class WindowHost(InputDevices devices) : IHostServices
{
    public string AccountName => Environment.UserName;

    public bool CanRumble => devices.CanRumble;

    public bool Copy(string text) => SDL3.SDL_SetClipboardText(text);

    public void Rumble(float strength, float seconds) => devices.Rumble(strength, seconds);
}
