namespace Sulvaret.Game;

/// <summary>What the player must decide between two sales.</summary>
public enum AuctionQuestion
{
    /// <summary>The player's squad lacks a keeper or bowlers.</summary>
    SquadShort,

    /// <summary>The squad has reached the minimum size but still lacks them.</summary>
    SquadStillShort,

    SquadFull,

    /// <summary>All the pools are finished, or the unsold players have been offered again.</summary>
    RoundOver,
}
