namespace Sulvaret.Game;

public enum IAPType
{
    Tickets,
    Bats,
    Balls,
    Gloves,
    Shoes,
    Bundles,
    Subscriptions,
    Tournaments,
    Overs,
    Coins,
    Grounds,
}
