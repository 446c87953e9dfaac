using System.Globalization;
using static Sulvaret.Game.BatsmanController;
using static Sulvaret.Game.BowlerController;

namespace Sulvaret.Game;

/// <summary>One innings as the score screens see it: who batted and bowled, in what order, and their figures.</summary>
public sealed class InningsSheet
{
    private readonly MatchInfo match;

    public InningsSheet(MatchInfo match, int index)
    {
        this.match = match;
        var session = GameManager.Instance;
        Index = index;
        // The session knows who is batting now. An innings that hasn't started has no team yet.
        IsUserBatting = index == match.currentInningsIndex ? session.isUserBatting
            : Data.teamId_Batting >= 0 ? Data.teamId_Batting == match.userTeam
            : !session.isUserBatting;
        var (user, opponent) = (session.GetTeamInfo(match.userTeam)!, session.GetTeamInfo(match.opponentTeam)!);
        (BattingTeam, BowlingTeam) = IsUserBatting ? (user, opponent) : (opponent, user);
    }

    public int Index { get; }

    public bool IsUserBatting { get; }

    public TeamInfo BattingTeam { get; }

    public TeamInfo BowlingTeam { get; }

    public MatchInfo.InningsData Data => match.inningsData[Index];

    /// <summary>Batting figures in the order of the eleven, matching <see cref="BattingPlayers"/>.</summary>
    public List<BatsmanStats> Batsmen => (IsUserBatting, Index < 2) switch
    {
        (true, true) => match.userBatsmenStats,
        (true, false) => match.userBatsmenStats2ndInnings,
        (false, true) => match.opponentBatsmenStats,
        _ => match.opponentBatsmenStats2ndInnings,
    };

    public List<BowlerStats> Bowlers => (IsUserBatting, Index < 2) switch
    {
        (true, true) => match.opponentBowlerStats,
        (true, false) => match.opponentBowlerStats2ndInnings,
        (false, true) => match.userBowlerStats,
        _ => match.userBowlerStats2ndInnings,
    };

    public List<PlayerDataBase.PlayerDetails> BattingPlayers => IsUserBatting ? match.userPlayerDetails : match.opponentPlayerDetails;

    public List<PlayerDataBase.PlayerDetails> BowlingPlayers => IsUserBatting ? match.opponentPlayerDetails : match.userPlayerDetails;

    /// <summary>Maps a batting position to an index in the eleven. The computer always bats in the eleven's order.</summary>
    public int PlayerAt(int battingPlace) =>
        !IsUserBatting ? battingPlace : (Index < 2 ? match.userteamBattingOrder : match.userteamBattingOrder2ndInnings)[battingPlace];

    /// <summary>How a batsman got out: the fielder's part, then the bowler's.</summary>
    public (string Fielder, string Bowler) Dismissal(BatsmanStats batsman)
    {
        var bowler = "b " + BowlingSideName(batsman.bowledBy);
        return batsman.outStatus switch
        {
            BattingStatus.kOutEdge or BattingStatus.kCatchOut => ("c " + CatcherName(batsman.caughtBy), bowler),
            BattingStatus.kLBW => ("LBW", bowler),
            BattingStatus.kRunOut or BattingStatus.kRunOutByKeeper => ("", "RUN OUT"),
            BattingStatus.kStumped => ("st " + BowlingSideName(batsman.stumpedBy), bowler),
            BattingStatus.kCaughtAndBowled => ("", "c & " + bowler),
            _ => ("", bowler),
        };
    }

    /// <summary>The batsmen who batted, highest score first. Ties keep the order of the eleven.</summary>
    public IEnumerable<(string Name, BatsmanStats Figures)> BestBatsmen => Batsmen
        .Select((figures, i) => (BattingPlayers[i].Name, Figures: figures))
        .Where(batsman => batsman.Figures.batStatus != BattingStatus.kYetToBat)
        .OrderByDescending(batsman => batsman.Figures.runScored);

    /// <summary>Everyone who bowled, even just a wide, sorted by wickets and then by runs conceded.</summary>
    public IEnumerable<(string Name, BowlerStats Figures)> BestBowlers => Bowlers
        .Select((figures, i) => (BowlingPlayers[i].Name, Figures: figures))
        .Where(bowler => bowler.Figures.ballsBowled > 0 || bowler.Figures.runsGiven > 0)
        .OrderByDescending(bowler => bowler.Figures.wicketTaken)
        .ThenBy(bowler => bowler.Figures.runsGiven);

    public static string OversOf(int balls) => $"{balls / 6}.{balls % 6}";

    /// <summary>Formats bowling figures as wickets-runs, for use on every screen.</summary>
    public static string FiguresOf(BowlerStats bowler) => $"{bowler.wicketTaken}-{bowler.runsGiven}";

    public static string EconomyOf(BowlerStats bowler) => bowler.ballsBowled == 0
        ? "0"
        : (bowler.runsGiven / (bowler.ballsBowled / 6f)).ToString("0.00", CultureInfo.InvariantCulture);

    private string BowlingSideName(int id) => PlayerDataBase.PlayerDetails.SurnameOf(BowlingPlayers.Find(player => player.ID == id).Name).ToUpperInvariant();

    private string CatcherName(int id)
    {
        var name = id > 0 ? BowlingSideName(id) : "";
        return name.Length > 0 ? name : KeeperName();
    }

    private string KeeperName() => BowlingPlayers
        .Where(player => player.WicketkeeperPriority > 0)
        .OrderBy(player => player.WicketkeeperPriority)
        .Select(player => BowlingSideName(player.ID))
        .FirstOrDefault("");
}
