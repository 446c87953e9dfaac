namespace Sulvaret.Game;

/// <summary>The stages of a player review, in the order they are shown.</summary>
public enum ReviewStage
{
    None,
    /// <summary>The side that the decision went against may ask for a review.</summary>
    Offer,
    QuickReplay,
    /// <summary>A close-up of the ball rocking back and forth past the bat, with the sound graph.</summary>
    Edge,
    /// <summary>The same view through the thermal camera.</summary>
    Heat,
    /// <summary>The ball's path from the hand to the stumps, with pauses.</summary>
    Tracking,
    /// <summary>The on-field umpire signals the decision, in close-up.</summary>
    Decision,
}
