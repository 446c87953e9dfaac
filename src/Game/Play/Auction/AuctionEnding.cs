namespace Sulvaret.Game;

/// <summary>What has ended in the auction. What follows it stands in the road of <see cref="AuctionFlow"/>.</summary>
public enum AuctionEnding
{
    HallReached,
    RetentionDecided,
    WelcomeOver,
    PoolRead,

    /// <summary>The next man may come, if there is one.</summary>
    ManAwaited,

    /// <summary>Everybody has seen who is on sale.</summary>
    ManPresented,

    /// <summary>Everybody has seen the paddle.</summary>
    BidSeen,

    /// <summary>Nobody is bidding, and the auctioneer has called the standing bid.</summary>
    BidCalled,

    /// <summary>The auctioneer asks for more, and somebody has thought about it.</summary>
    ThoughtAgain,

    HammerDown,

    /// <summary>The club that he played for has been asked whether it matches the price.</summary>
    CardOffered,

    /// <summary>It has shown its card, or left it on the table.</summary>
    CardAnswered,

    OutcomeTold,
    SaleOver,
}
