namespace Sulvaret.Game;

/// <summary>The stage that a sale has reached. <see cref="Sold"/> and later values are final.</summary>
public enum SaleState
{
    /// <summary>Bidding is open.</summary>
    OnOffer,

    /// <summary>The hammer is about to fall; a bid still stops it.</summary>
    Called,

    /// <summary>The hammer has fallen, and the player's former club may use its right to match.</summary>
    CardAsked,

    Sold,

    /// <summary>The former club has matched the price.</summary>
    Matched,

    /// <summary>The player went unsold.</summary>
    Gone,
}
