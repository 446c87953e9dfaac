namespace Sulvaret.Game;

/// <summary>What the player must decide between two sales.</summary>
public enum AuctionQuestion
{
    /// <summary>His side lacks a keeper or bowlers.</summary>
    SquadShort,

    /// <summary>It still does, though he has enough men.</summary>
    SquadStillShort,

    SquadFull,

    /// <summary>All pools are sold, or those whom nobody wanted have been offered once more.</summary>
    RoundOver,
}
