namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    private const int UncappedRetentionPrice = 300;
    private const int CardsAfterThreeRetentions = 2;
    private static readonly int[] PricesOfThree = [1500, 1100, 700];
    private static readonly int[] PricesOfFewer = [1250, 850];

    /// <summary>The players from last season whom the club can retain.</summary>
    public IEnumerable<PlayerInAuction> getPlayerCanRetain(int team) => Players.Where(man => man.RTM_TeamID == team);

    public IEnumerable<PlayerInAuction> getRetainedPlayers(int team) => Players.Where(man => man.soldTo == team && man.soldType == SOLD_TYPE.RETAINED);

    /// <summary>The players whom the club retained last season.</summary>
    public IReadOnlyList<int> getActualRetaindPlayers(int team) => LastSeason.FirstOrDefault(row => row.teamId == team)?.playersRetained ?? [];

    /// <summary>The price of each retention, in the order chosen. The first capped player costs the most.</summary>
    public int[] RetentionPrices(IReadOnlyList<int> players)
    {
        var prices = players.Count == MAX_RETENTIONS_AVAILABE ? PricesOfThree : PricesOfFewer;
        var capped = 0;
        return [.. players.Select(player => playerDB[player].IsUncapped ? UncappedRetentionPrice : prices[capped++])];
    }

    public static int CardsAfterRetention(int players) => players >= MAX_RETENTIONS_AVAILABE ? CardsAfterThreeRetentions : MAX_RTMS_AVAILABE;

    public void retainPlayers(IReadOnlyList<int> players, int team)
    {
        var prices = RetentionPrices(players);
        for (var i = 0; i < players.Count; i++)
        {
            setPlayerSold(players[i], team, prices[i], SOLD_TYPE.RETAINED);
        }
        getTeamData(team)!.rtmsAvailable = CardsAfterRetention(players.Count);
    }

    public void retainPlayersForAiBasedOnLastSeason()
    {
        foreach (var row in LastSeason.Where(row => row.teamId != UserTeam))
        {
            retainPlayers(row.playersRetained, row.teamId);
        }
    }

    public void retainRandomPlayersForAI()
    {
        foreach (var row in LastSeason.Where(row => row.teamId != UserTeam))
        {
            var men = row.playerMayRetain.ToList();
            MathUtilities.Shuffle(ref men);
            retainPlayers([.. men.Take(World.Random.Range(0, MAX_RETENTIONS_AVAILABE))], row.teamId);
        }
    }

    /// <summary>The club with the right to match the winning bid for the player, or -1.</summary>
    public int getTeamIdCanRetain(int player)
    {
        var man = playerDB[player];
        if (getTeamData(man.RTM_TeamID) is not { rtmsAvailable: > 0 } club || !HasPlaceFor(club.teamId, man))
        {
            return -1;
        }
        var held = SquadOf(club.teamId).Count(own => own.soldType is SOLD_TYPE.RETAINED or SOLD_TYPE.RTM
            && own.IsOverseas == man.IsOverseas
            && (man.IsOverseas || own.playerType == man.playerType));
        var most = man.IsOverseas ? MAX_RTM_AND_RETENTIONS_OVERSEAS_BY_TEAM
            : man.IsUncapped ? MAX_RTM_AND_RETENTIONS_UNCAPPED_BY_TEAM
            : MAX_RTM_AND_RETENTIONS_CAPPED_BY_TEAM;
        return held < most ? club.teamId : -1;
    }

    /// <summary>Decides whether a computer club wants its former player back. For the best players it nearly always does.</summary>
    public bool shouidAiRetainPlayer(int team, int player)
    {
        var isWanted = LastSeason.Any(row => row.teamId == team && (row.playerMayRetain.Contains(player) || row.playersMayGetRtm.Contains(player)));
        return isWanted && World.Random.Chance(playerDB[player].attractivity <= 1 ? 0.99f : 0.8f);
    }
}
