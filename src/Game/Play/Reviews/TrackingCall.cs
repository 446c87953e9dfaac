namespace Sulvaret.Game;

/// <summary>What ball tracking says of one point of the ball's way.</summary>
public enum TrackingCall
{
    None,
    InLine,
    OutsideOff,
    OutsideLeg,
    Hitting,
    /// <summary>Only clips the stumps: the decision on the field stands.</summary>
    UmpiresCall,
    NotHitting,
}
