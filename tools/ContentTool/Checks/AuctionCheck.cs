using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.ContentTool;

/// <summary>
/// Checks that the players on sale can fill every squad in the auction league, and that every price has a voice clip.
/// </summary>
internal sealed class AuctionCheck : IContentCheck
{
    private const string Speech = "Speech/Lines";

    public void Run(ContentReport report)
    {
        using var world = new World(new WorldOptions { Resources = report.Resources });
        var clubs = report.Tables.m_TournamentConfigs.First(static cup => cup.ID == League.Tournament).teams;
        var men = Game.AuctionTables.ReadPlayers(world).ToList();
        CheckNumbers(report, men, clubs.Count);
        CheckPrices(report, men);
        var (compositions, plans) = (Game.AuctionTables.ReadSquadCompositions(world), Game.AuctionTables.ReadAttractivities(world));
        foreach (var club in clubs)
        {
            Require(compositions.ContainsKey(club), Game.AuctionTables.SquadComposition, $"club {club} is missing");
            Require(plans.GetValueOrDefault(club)?.Sum(static plan => plan.budget_allocated) <= MAX_Cash, Game.AuctionTables.Attractivity, $"club {club} has no plan, or plans to spend more than {MAX_Cash}");
            Require(Game.AuctionTables.ReadLastSeason(world).Any(row => row.teamId == club && row.playersRetained.Count <= MAX_RETENTIONS_AVAILABE), Game.AuctionTables.LastSeason, $"club {club} has retained no players, or too many");
        }

        void Require(bool isSound, string path, string why)
        {
            if (!isSound)
            {
                report.FaultInFile(path, why);
            }
        }
    }

    private static void CheckNumbers(ContentReport report, List<PlayerInAuction> men, int clubs)
    {
        (string Who, int There, int Needed)[] all =
        [
            ("players", men.Count, MIN_PLAYER_IN_TEAM),
            ("domestic players", men.Count(static man => !man.IsOverseas), MIN_PLAYER_IN_TEAM - MAX_OVERSEAS_PLAYERS),
            ("keepers", men.Count(static man => man.IsKeeper), SquadGaps.FewestKeepers),
            ("bowlers", men.Count(static man => man.IsBowler), SquadGaps.FewestBowlers),
            ("domestic bowlers", men.Count(static man => man is { IsBowler: true, IsOverseas: false }), SquadGaps.FewestHomeBowlers),
        ];
        foreach (var (who, there, needed) in all.Where(row => row.There < row.Needed * clubs))
        {
            report.FaultInFile(Game.AuctionTables.Players, $"{there} {who} instead of at least {needed * clubs}");
        }
    }

    private static void CheckPrices(ContentReport report, List<PlayerInAuction> men)
    {
        var spoken = (report.Resources.ReadText(Speech) ?? "").Split('\n').Select(static line => line.Split('\t')[0]).ToHashSet();
        foreach (var kind in men.DistinctBy(static man => (man.attractivity, man.basePrice)))
        {
            if (kind.basePrice < PriceOfAPlace)
            {
                report.FaultInFile(Game.AuctionTables.Players, $"{kind.name} costs less than the {PriceOfAPlace} that clubs hold back for each place");
            }
            var highest = men.Where(man => man.attractivity == kind.attractivity).Max(static man => man.maxPrice);
            for (var price = kind.basePrice; price <= highest; price = AuctionSale.After(price, kind.attractivity))
            {
                if (!spoken.Contains($"auc_{price}"))
                {
                    report.FaultInFile(Speech, $"there is no line \"auc_{price}\" for a bid on players of grade {kind.attractivity}");
                }
            }
        }
    }
}
