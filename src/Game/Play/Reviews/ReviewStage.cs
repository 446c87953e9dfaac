namespace Sulvaret.Game;

/// <summary>Where a player's review stands, in the order in which it is seen.</summary>
public enum ReviewStage
{
    None,
    /// <summary>The side that the decision went against may ask for a review.</summary>
    Offer,
    QuickReplay,
    /// <summary>Ball and bat close up, to and fro, with the sound graph.</summary>
    Edge,
    /// <summary>The same as a heat picture.</summary>
    Heat,
    /// <summary>The ball's way from the hand to the stumps, with its stops.</summary>
    Tracking,
    /// <summary>The umpire on the field signals it, and his camera is on him.</summary>
    Decision,
}
