namespace Sulvaret.Game;

/// <summary>
/// The things that can end during the auction. What follows each is defined in the transition table of <see cref="AuctionFlow"/>.
/// </summary>
public enum AuctionEnding
{
    HallReached,
    RetentionDecided,
    WelcomeOver,
    PoolRead,

    /// <summary>Ready for the next player, if there is one.</summary>
    ManAwaited,

    /// <summary>The player on sale has been presented.</summary>
    ManPresented,

    /// <summary>A raised paddle has been shown.</summary>
    BidSeen,

    /// <summary>Nobody is bidding, and the auctioneer has called the standing bid.</summary>
    BidCalled,

    /// <summary>The auctioneer has asked for more, and a club has had time to reconsider.</summary>
    ThoughtAgain,

    HammerDown,

    /// <summary>The player's former club has been asked whether it will match the price.</summary>
    CardOffered,

    /// <summary>The club has raised its card or left it on the table.</summary>
    CardAnswered,

    OutcomeTold,
    SaleOver,
}
