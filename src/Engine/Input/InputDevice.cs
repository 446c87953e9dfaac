namespace Sulvaret.Engine.Input;

/// <summary>The kind of device that the player used last.</summary>
public enum InputDevice
{
    Pointer,
    Keyboard,
    Gamepad,
}
