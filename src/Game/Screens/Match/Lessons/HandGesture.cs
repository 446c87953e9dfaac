namespace Sulvaret.Game;

/// <summary>What a hand does that shows a control.</summary>
public enum HandGesture
{
    /// <summary>Taps it again and again.</summary>
    Tap,
    /// <summary>Takes the knob of a stick and pushes it.</summary>
    Push,
    /// <summary>Taps in the one moment that counts.</summary>
    Hit,
    /// <summary>Swipes from side to side.</summary>
    Slide,
}
