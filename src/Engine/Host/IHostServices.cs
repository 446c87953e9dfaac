namespace Sulvaret.Engine.Host;

/// <summary>What the player's computer offers beside picture, sound and input.</summary>
public interface IHostServices
{
    /// <summary>Who has signed in to the computer; empty where that is not known.</summary>
    string AccountName { get; }

    /// <summary>Puts a text where the player can paste it from; false when there is no such place.</summary>
    bool Copy(string text);

    /// <summary>A gamepad is there that can shake.</summary>
    bool CanRumble { get; }

    /// <summary>Lets the gamepads shake. Without one nothing happens.</summary>
    /// <param name="strength">From 0 to 1.</param>
    void Rumble(float strength, float seconds);
}
