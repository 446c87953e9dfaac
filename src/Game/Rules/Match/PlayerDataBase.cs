namespace Sulvaret.Game;

/// <summary>Loads squads. The base class of the match state.</summary>
public partial class PlayerDataBase
{
    public const string kSquadDataRootPath = "Data/Squad_new/";

    private const string TestMatchSuffix = "_Test";
    private const int HighestRating = 95;

    /// <summary>A team's squad in file order, with the player's training bonuses, which apply to both sides.</summary>
    public List<PlayerDetails> LoadPlayerDetails(int teamID) => LoadPlayerDetails(teamID, GameManager.Instance.Kind);

    /// <summary>
    /// Loads a squad for a given kind of match, which determines its source. Auction league clubs have last season's players until the
    /// auction is over.
    /// </summary>
    public List<PlayerDetails> LoadPlayerDetails(int teamID, MatchKind kind)
    {
        var session = GameManager.Instance;
        if (session.GetTeamInfo(teamID) is not { } team)
        {
            World.Current.Log.Error("No team has the id {Team}", teamID);
            return [];
        }
        if (kind == AuctionManager.League && AuctionManager.Instance.IsSeason)
        {
            return AuctionManager.Instance.getSquadFromAuction(teamID);
        }
        var suffix = kind.Type == Defines.MatchType.TEST_MATCH ? TestMatchSuffix : "";
        List<PlayerDetails> squad = [.. SquadTable.Of(World.Current, kSquadDataRootPath + team.SquadFileName + suffix)];
        for (var i = 0; i < squad.Count; i++)
        {
            squad[i] = Upgrade(squad[i], session.playerAnalytics);
        }
        return squad;
    }

    internal static PlayerDetails Upgrade(PlayerDetails player, PlayerAnalytics career)
    {
        var batting = career.GetPlayerLevelUpgrade(PlayerAnalytics.PlayerLevelUpgradeType.Batsman);
        var bowling = career.GetPlayerLevelUpgrade(PlayerAnalytics.PlayerLevelUpgradeType.Bowler);
        var fielding = career.GetPlayerLevelUpgrade(PlayerAnalytics.PlayerLevelUpgradeType.Fielder);
        return player with
        {
            BattingTechnique = Raised(player.BattingTechnique, batting),
            BattingTiming = Raised(player.BattingTiming, batting),
            BattingAggression = Raised(player.BattingAggression, batting),
            BowlingSkill = Raised(player.BowlingSkill, bowling),
            BowlingMovement = Raised(player.BowlingMovement, bowling),
            FieldingRating = Raised(player.FieldingRating, fielding),
        };
    }

    internal static int Raised(int rating, int percent) => Math.Clamp((int)(rating * (1 + (percent / 100f))), 0, HighestRating);
}
