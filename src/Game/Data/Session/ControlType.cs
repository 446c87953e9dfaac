namespace Sulvaret.Game;

/// <summary>How the player controls shots.</summary>
public enum ControlType
{
    JOYSTICK,
    CLASSIC_SWIPE,
    LEGACY_SWIPE,
    PRO_JOYSTICK,
}
