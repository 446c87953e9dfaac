namespace Sulvaret.Game;

/// <summary>The gesture that the pointing hand makes over a control.</summary>
public enum HandGesture
{
    /// <summary>Taps repeatedly.</summary>
    Tap,
    /// <summary>Grabs a stick's knob and pushes it.</summary>
    Push,
    /// <summary>Taps once, at the moment to play the shot.</summary>
    Hit,
    /// <summary>Swipes from side to side.</summary>
    Slide,
}
