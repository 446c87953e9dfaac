namespace Sulvaret.Game;

/// <summary>The winning side's best performer. In a drawn Test he can come from either side.</summary>
/// <param name="Runs">His total across all innings.</param>
/// <param name="Batting">His scores, such as "64, 12*"; empty if he did not bat.</param>
/// <param name="Bowling">His bowling figures, such as "2-18, 3-40"; empty if he did not bowl.</param>
public sealed record PlayerOfTheMatch(PlayerDataBase.PlayerDetails Player, int Runs, int Wickets, string Batting, string Bowling)
{
    /// <summary>Batting and bowling on one line, such as "64 &amp; 2-18".</summary>
    public string Figures => Batting.Length > 0 && Bowling.Length > 0 ? $"{Batting}  &  {Bowling}" : Batting + Bowling;

    /// <summary>Call only when the match is over.</summary>
    public static PlayerOfTheMatch Of(MatchInfo match)
    {
        var isTest = GameManager.Instance.IsTestMatch;
        var winner = MatchOutcome.Of(match).Winner?.TeamID;
        InningsSheet[] innings = [.. Enumerable.Range(0, match.currentInningsIndex + 1).Select(index => new InningsSheet(match, index))];
        var best = innings.SelectMany(sheet => sheet.Batsmen.Select((record, i) => (Side: sheet.BattingTeam, Player: sheet.BattingPlayers[i], Points: PointsOf(record, isTest), Conceded: 0)))
            .Concat(innings.SelectMany(sheet => sheet.Bowlers.Select((record, i) => (Side: sheet.BowlingTeam, Player: sheet.BowlingPlayers[i], Points: PointsOf(record, isTest), Conceded: record.runsGiven))))
            .Where(deed => winner is null || deed.Side.TeamID == winner)
            .GroupBy(static deed => deed.Player.ID)
            // Break ties by fewer runs conceded.
            .MaxBy(static deeds => (deeds.Sum(static deed => deed.Points), -deeds.Sum(static deed => deed.Conceded)))!
            .First().Player;
        return Describe(best, innings);
    }

    /// <summary>What runs and wickets are worth in limited overs.</summary>
    public static float PointsOf(int runs, int wickets) => (runs / 30f) + (0.5f * wickets);

    private static float PointsOf(BatsmanController.BatsmanStats batsman, bool isTest)
    {
        var runs = batsman.runScored;
        return !isTest ? PointsOf(runs, wickets: 0) : (runs / 60f) + (runs > 100 ? 1 + (0.75f * ((runs - 100) / 50)) : 0);
    }

    private static float PointsOf(BowlerController.BowlerStats bowler, bool isTest)
    {
        var wickets = bowler.wicketTaken;
        return PointsOf(runs: 0, wickets) + (isTest && wickets >= 5 ? 1 + (0.5f * (wickets - 5)) : 0);
    }

    private static PlayerOfTheMatch Describe(PlayerDataBase.PlayerDetails player, InningsSheet[] innings)
    {
        var batted = innings.SelectMany(static sheet => sheet.Batsmen)
            .Where(record => record.ID == player.ID && record.batStatus != BatsmanController.BattingStatus.kYetToBat).ToList();
        var bowled = innings.SelectMany(static sheet => sheet.Bowlers).Where(record => record.ID == player.ID && record.ballsBowled > 0).ToList();
        var (runs, wickets) = (batted.Sum(static record => record.runScored), bowled.Sum(static record => record.wicketTaken));
        return new PlayerOfTheMatch(
            player,
            runs,
            wickets,
            string.Join(", ", batted.Select(static record => record.runScored + (record.IsAtTheCrease ? "*" : ""))),
            string.Join(", ", bowled.Select(InningsSheet.FiguresOf)));
    }
}
