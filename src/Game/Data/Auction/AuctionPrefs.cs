namespace Sulvaret.Game;

/// <summary>The auction as it is saved.</summary>
public sealed class AuctionPrefs
{
    public int userTeam = -1;
    public List<AuctionManager.Auction_TeamData> teamData = [];
    /// <summary>Behind the last regular pool come those again whom nobody wanted.</summary>
    public int currentPool;
    public int currentPoolType;
    public bool isUncappedPool;
    public AuctionManager.Auction_State gameState = AuctionManager.Auction_State.Retentions;
    public bool isRetentionAndRtmAvailable;
    public List<int> UnsoldPlayersList = [];
    /// <summary>The last one in front.</summary>
    public List<AuctionManager.InjuredPlayer> injuredList = [];
}
