namespace Sulvaret.Game;

/// <remarks>
/// All changes to squads and purses must go through this class, so that the players and the saved purchases always agree. The current lot
/// is an <see cref="AuctionSale"/>.
/// </remarks>
public sealed partial class AuctionManager : Manager<AuctionManager>
{
    /// <summary>The league's match kind, under which the auction is saved.</summary>
    public static readonly MatchKind League = MatchKind.OfCup(Defines.TournamentType.AUCTION_PREMIER_LEAGUE);

    // In table order, which breaks ties.
    private readonly OrderedDictionary<int, PlayerInAuction> playerDB = [];
    private AuctionPrefs auction_data = new();

    // Cached between sales.
    private PlayerSupply? supply;

    /// <summary>The clubs, in the table's order.</summary>
    public IReadOnlyList<int> TeamsInTournament { get; private set; } = [];

    /// <summary>The player's club; -1 while there is no auction.</summary>
    public int UserTeam => auction_data.userTeam;

    public IReadOnlyList<RetentionAndRTMData> LastSeason { get; private set; } = [];

    public IEnumerable<PlayerInAuction> Players => playerDB.Values;

    /// <summary>Starts a new auction, discarding the previous one.</summary>
    public void Begin(int userTeam)
    {
        auction_data = new AuctionPrefs { userTeam = userTeam };
        IsAutoBuying = false;
        PickedElevens.Forget(TeamsInTournament.Select(static team => GameManager.Instance.GetTeamInfo(team)!), League);
        var compositions = AuctionTables.ReadSquadCompositions(World);
        var plans = AuctionTables.ReadAttractivities(World);
        foreach (var team in TeamsInTournament)
        {
            auction_data.teamData.Add(new Auction_TeamData { teamId = team, squadCompositionData = compositions[team], attractivityData = plans[team] });
        }
        TakeUpSales();
        setAuctionState(Auction_State.Retentions);
    }

    public void saveData()
    {
        if (UserTeam >= 0)
        {
            AuctionPrefs.Record.Save(auction_data, League);
        }
    }

    public void deleteOldAuction()
    {
        AuctionPrefs.Record.Delete(League);
        auction_data = new AuctionPrefs();
        TakeUpSales();
    }

    /// <summary>True once the auction is over and all clubs have their squads.</summary>
    public bool IsSeason => auction_data.gameState == Auction_State.TournamentStarted;

    public Auction_State getAuctionState() => auction_data.gameState;

    public void setAuctionState(Auction_State stage)
    {
        auction_data.gameState = stage;
        saveData();
    }

    public bool ContainsKey(int player) => playerDB.ContainsKey(player);

    public PlayerInAuction getPlayerData(int player) => playerDB[player];

    public Auction_TeamData? getTeamData(int team) => auction_data.teamData.Find(data => data.teamId == team);

    public int getWalletBalanceOfTeam(int team) => getTeamData(team)?.moneyInPurse ?? 0;

    /// <summary>The club's players in order of signing.</summary>
    public IEnumerable<PlayerInAuction> SquadOf(int team) => getTeamData(team)?.playersBaught.Select(sale => playerDB[sale.playerID]) ?? [];

    public int getPlayerBaughtCount(int team) => getTeamData(team)?.playersBaught.Count ?? 0;

    public Attractivity_Data getTeamAttractivityData(int team, int grade) => getTeamData(team)!.attractivityData[grade];

    /// <summary>Purses can be topped up only once per auction.</summary>
    public bool IsPurseRaised => getTeamData(UserTeam) is { } club && club.moneyInPurse + club.moneySpent > MAX_Cash;

    public void incrementWalletBalanceOfUser(int amount)
    {
        getTeamData(UserTeam)!.moneyInPurse += amount;
        saveData();
    }

    /// <summary>Summarises the player's purchases for the season's goals.</summary>
    public CupResult.AuctionResult Result()
    {
        var squad = SquadOf(UserTeam).ToList();
        return new CupResult.AuctionResult
        {
            FromMarquee = squad.Count(static man => man.pool <= MAX_POOL_WITH_NO_CATEGORES),
            FromFirstPool = squad.Count(static man => man.pool == 1),
            Uncapped = squad.Count(static man => man.IsUncapped),
            Overseas = squad.Count(static man => man.IsOverseas),
            AtBasePrice = squad.Count(static man => man.soldAt == man.basePrice),
            Spent = getTeamData(UserTeam)?.moneySpent ?? 0,
            CardsLeft = getTeamData(UserTeam)?.rtmsAvailable ?? 0,
        };
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TeamsInTournament = GameDataReader.Instance.getTournamentConfig.First(static cup => cup.ID == League.Tournament).teams;
        LastSeason = AuctionTables.ReadLastSeason(World);
        auction_data = AuctionPrefs.Record.Load(League) ?? new AuctionPrefs();
        TakeUpSales();
    }

    /// <summary>Reloads the players and applies the saved purchases to them.</summary>
    private void TakeUpSales()
    {
        supply = null;
        playerDB.Clear();
        foreach (var man in AuctionTables.ReadPlayers(World))
        {
            playerDB.Add(man.UID, man);
        }
        foreach (var club in auction_data.teamData)
        {
            foreach (var sale in club.playersBaught)
            {
                var man = playerDB[sale.playerID];
                (man.soldTo, man.soldAt, man.soldType) = (club.teamId, sale.soldAt, sale.soldType);
            }
        }
        foreach (var man in auction_data.UnsoldPlayersList)
        {
            playerDB[man].soldType = SOLD_TYPE.UNSOLD;
        }
    }
}
