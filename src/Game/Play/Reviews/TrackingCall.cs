namespace Sulvaret.Game;

/// <summary>Ball tracking's call for one point on the ball's path.</summary>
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
