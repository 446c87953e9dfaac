namespace Sulvaret.Engine.Host;

/// <summary>What the player's computer provides besides graphics, sound and input.</summary>
public interface IHostServices
{
    /// <summary>The name of the signed-in user; empty if unknown.</summary>
    string AccountName { get; }

    /// <summary>Copies text to the clipboard. Returns false if there is no clipboard.</summary>
    bool Copy(string text);

    /// <summary>True if a connected gamepad can rumble.</summary>
    bool CanRumble { get; }

    /// <summary>Rumbles the connected gamepads, if there are any.</summary>
    /// <param name="strength">From 0 to 1.</param>
    void Rumble(float strength, float seconds);
}
