namespace Sulvaret.Game;

/// <summary>How far the sale of a man has come. From <see cref="Sold"/> on it is over.</summary>
public enum SaleState
{
    /// <summary>Anybody may bid.</summary>
    OnOffer,

    /// <summary>The hammer is about to fall; a bid still stops it.</summary>
    Called,

    /// <summary>It has fallen, and the club that he played for may match the price with a card.</summary>
    CardAsked,

    Sold,

    /// <summary>His old club has matched the price.</summary>
    Matched,

    /// <summary>Nobody wanted him.</summary>
    Gone,
}
