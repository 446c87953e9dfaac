using Serilog;
using Serilog.Core;
using Serilog.Events;

namespace Sulvaret.ContentTool;

internal sealed class TeamsCheck : IContentCheck
{
    private const string Teams = "Data/TeamsInfo";
    private const int SmallestSquad = 15;

    /// <summary>Screens position the national sides by ID, so this order is fixed.</summary>
    private static readonly string[] Nations =
    [
        "AUS", "ENG", "IND", "NZ", "PAK", "SA", "SL", "WI", "ZIM", "BAN", "AFG", "IRE", "SCO", "UAE", "NED", "HK", "NEP", "OMA",
    ];

    public void Run(ContentReport report)
    {
        var teams = DataTable.Read<TeamInfo>(report.Resources, Teams);
        var owners = new Dictionary<int, string>();
        for (var row = 0; row < teams.Count; row++)
        {
            var team = teams[row];
            var isNation = row < Nations.Length;
            report.Require(team.TeamID == row, Teams, row, $"the id is {team.TeamID} instead of {row}");
            report.Require(!isNation || team.Abbreviation == Nations[row], Teams, row, $"{Nations[Math.Min(row, Nations.Length - 1)]} must be in this row");
            report.Require(isNation == (team.TeamType == Defines.TeamType.International), Teams, row, "the first 18 sides must be nations, and no others");
            report.Require(new[] { team.m_JerseyRGB, team.m_JerseyTextRGB, team.m_JerseyStripRGB }.All(IsColor), Teams, row, "a colour is outside 0 to 255");
            report.Require(new[] { team.RatingBat, team.RatingBowl, team.RatingField }.All(rating => rating is > 0 and <= 100), Teams, row, "ratings must be from 1 to 100");
            CheckSquad(report, team, "", owners);
            if (team.isTestEligible)
            {
                CheckSquad(report, team, "_Test", owners);
            }
        }
        CheckMen(report, AuctionTables.Newcomers, ReadSquad(report, AuctionTables.Newcomers), owners);
        if (teams.Count(team => team.TeamType != Defines.TeamType.International) < 8)
        {
            report.FaultInFile(Teams, "the league needs eight sides");
        }
    }

    private static void CheckSquad(ContentReport report, TeamInfo team, string suffix, Dictionary<int, string> owners)
    {
        var path = PlayerDataBase.kSquadDataRootPath + team.SquadFileName + suffix;
        var squad = ReadSquad(report, path);
        Require(squad.Length >= SmallestSquad, $"{squad.Length} players");
        Require(squad.Select(player => player.JerseyNo).Distinct().Count() == squad.Length, "two players share a shirt number");
        Require(squad.Count(player => player.CaptainPriority == 1) == 1, "one player must be captain");
        CheckMen(report, path, squad, owners);
        Require(squad.Select(player => player.ODIBattingPosition).Distinct().Count() == squad.Length, "two players share a batting position");
        var kind = new MatchKind(Defines.GameMode.QUICK_MATCH, suffix.Length > 0 ? Defines.MatchType.TEST_MATCH : Defines.MatchType.NORMAL);
        foreach (var played in new[] { kind, kind with { Mode = Defines.GameMode.SUPER_OVER } })
        {
            var fault = squad.Length < PlayingEleven.Size ? null : ElevenRules.FaultOf(PlayingEleven.InOrder(squad, played)[..PlayingEleven.Size], team.TeamType, played.Mode == Defines.GameMode.SUPER_OVER);
            Require(fault is null, $"the usual eleven cannot play: {fault}");
        }

        void Require(bool isSound, string why)
        {
            if (!isSound)
            {
                report.FaultInFile(path, why);
            }
        }
    }

    private static PlayerDataBase.PlayerDetails[] ReadSquad(ContentReport report, string path)
    {
        if (report.Resources.ReadText(path) is not { } text)
        {
            report.Fault($"content/{path}.csv: the squad is missing");
            return [];
        }
        using var log = new LoggerConfiguration().WriteTo.Sink(new FaultSink(report)).CreateLogger();
        return SquadTable.Parse(text, report.Resources.NameOf(path), log);
    }

    private static void CheckMen(ContentReport report, string path, PlayerDataBase.PlayerDetails[] men, Dictionary<int, string> owners)
    {
        for (var i = 0; i < men.Length; i++)
        {
            CheckPlayer(report, $"{report.Resources.NameOf(path)}:{i + 2}: {men[i].Name}", men[i], owners);
        }
    }

    private static void CheckPlayer(ContentReport report, string place, PlayerDataBase.PlayerDetails player, Dictionary<int, string> owners)
    {
        Require(owners.TryAdd(player.ID, player.Name) || owners[player.ID] == player.Name, $"{owners[player.ID]} also has the id {player.ID}");
        Require(player.BowlingType is >= 1 and <= 6, "every player needs a bowling type");
        Require(player.WicketkeeperPriority > 0 == player.KeepingSkill > 0, "keepers need a keeping order and a keeping skill, and others must have neither");
        Require(player.BattingHand is 1 or 2 && player.BowlingHand is 1 or 2, "each hand must be 1 (right) or 2 (left)");
        Require(player.PlayerCategory is >= 1 and <= 4 && player.BatsmanType is >= 1 and <= 4, "the role or the batting style is not 1 to 4");
        int[] ratings = [player.BattingTechnique, player.BattingTiming, player.BattingAggression, player.BowlingSkill, player.BowlingMovement, player.FieldingRating];
        Require(ratings.All(rating => rating is > 0 and <= 95), "ratings must be from 1 to 95");
        Require(player.FaceMap >= 1 && player.FaceMap <= report.Tables.m_FaceMap.Count, $"there is no face {player.FaceMap}");
        Require(player.JerseyNo is >= 0 and <= 99, "the shirt number must have at most two digits");

        void Require(bool isSound, string why)
        {
            if (!isSound)
            {
                report.Fault($"{place}: {why}");
            }
        }
    }

    private static bool IsColor(Vector3Type color) => new[] { color.x, color.y, color.z }.All(part => part is >= 0 and <= 255);

    private sealed class FaultSink(ContentReport report) : ILogEventSink
    {
        public void Emit(LogEvent logEvent) => report.Fault(logEvent.RenderMessage());
    }
}
