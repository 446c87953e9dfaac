using static Sulvaret.Game.MatchGoal;

namespace Sulvaret.Game;

/// <summary>
/// Checks whether the match that has just ended meets a goal. The texts in the goal tables must agree with these checks. Skipped play
/// doesn't count: a feat must come from played balls, a goal about a whole innings needs all of it played, and a win needs at least half
/// the match played.
/// </summary>
public sealed partial class GoalTests(MatchInfo match, MatchOutcome outcome)
{
    private readonly GoalStatistics counted = GoalStatistics.Instance;
    private readonly MatchGoalStats stats = MatchGoalStats.Sum(GoalStatistics.Instance.Innings);

    private static GameManager Session => GameManager.Instance;

    private bool IsWin => outcome.IsUsersWin && !counted.IsMostlySkipped(match);

    /// <summary>The indices of the innings in which the player's side batted.</summary>
    private IEnumerable<int> Batted => Enumerable.Range(0, match.currentInningsIndex + 1).Where(innings => match.inningsData[innings].teamId_Batting == Session.userTeam);

    private IEnumerable<int> Bowled => Enumerable.Range(0, match.currentInningsIndex + 1).Except(Batted);

    private bool HasBattedFirst => match.inningsData[0].teamId_Batting == Session.userTeam;

    public bool IsMet(MatchGoal goal, GoalsData row) =>
        row.isTestMatchGoal ? Session.IsTestMatch && IsWin && IsMetInTest(goal, row.Params) : IsMet(goal, row.Params);

    private bool IsMet(MatchGoal goal, GoalParams wanted) =>
        (wanted.MatchOvers == 0 || (!Session.IsTestMatch && wanted.MatchOvers == Session.matchSettings.overs)) && goal switch
        {
            Score10RunsInAnOver or Score15RunsInAnOver or Score25RunsInAnOver => Batted.Any(innings => HasOverOf(wanted.TargetRuns, innings)),
            BatFirstAndPlayEntire10Overs or BatFirstAndPlayEntire20Overs or BatFirstAndPlayEntire50Overs => HasBattedFirst && IsPlayed(0),
            LoseLessThan3WicketsIn10Overs or LoseLessThan4WicketsIn20Overs or LoseLessThan3WicketsIn20Overs
                or LoseLessThan2WicketsIn10Overs or LoseLessThan1WicketIn10Overs or LoseLessThan2WicketsIn20Overs => stats.WicketsTaken >= wanted.TargetRuns,
            AllOutIn35OversIn50OversMatch or AllOutIn12OversIn20OversMatch or AllOutIn8OversIn10OversMatch =>
                Bowled.All(IsPlayed) && stats.WicketsTaken == MatchInfo.MAX_FALL_OF_WICKETS && stats.BallsBowled <= wanted.TargetOvers * 6,
            Score80OrMoreIn10Overs or Score150OrMoreIn20Overs or Score320OrMoreIn50Overs => stats.RunsScored >= wanted.TargetRuns,
            BowlAMaidenIn50Overs or BowlAMaidenIn20Overs or Bowl8MaidensIn50Overs or BowlAMaidenIn10Overs or Bowl2MaidensIn10Overs
                or Bowl4MaidensIn20Overs or Bowl15MaidensIn50Overs or Bowl8MaidensIn20Overs or Bowl5MaidensIn10Overs => stats.MaidenOvers >= wanted.Maidens,
            LimitOpponentRR6RunsIn50Overs or LimitOpponentRR6RunsIn20Overs or LimitOpponentRR6RunsIn10Overs =>
                Bowled.All(IsPlayed) && stats.BallsBowled > 5 && stats.RunsGiven * 6 <= wanted.RunRate * stats.BallsBowled,
            Get3Bowled => stats.BatsmanBowled >= wanted.OpponentWickets,
            Get3LBW => stats.BatsmanLBW >= wanted.OpponentWickets,
            _ => false,
        };

    private bool IsMetInTest(MatchGoal goal, GoalParams wanted)
    {
        var parts = wanted.isSessionGoal ? counted.Sessions : counted.Innings;
        return goal switch
        {
            Test_Bowl8Maidens or Test_Bowl10Maidens => parts.Any(part => part.MaidenOvers >= wanted.Maidens),
            Test_Get3Bowled or Test_Get5Bowled => parts.Any(part => part.BatsmanBowled >= wanted.OpponentWickets),
            Test_Get3Caught or Test_Get5Caught => parts.Any(part => part.BatsmanCaught >= wanted.OpponentWickets),
            Test_Get3LBW or Test_Get5LBW => parts.Any(part => part.BatsmanLBW >= wanted.OpponentWickets),
            Test_Bowl3WicketMaidens or Test_Bowl5WicketMaidens => parts.Any(part => part.MaidenWickets >= wanted.OpponentWickets),
            Test_AllOutInASession => parts.Any(part => part.WicketsTaken >= wanted.OpponentWickets),
            Test_Score500InAnInnings or Test_Score750InAnInnings or Test_Score1000InAnInnings => parts.Any(part => part.RunsScored >= wanted.TargetRuns),
            Test_LoseNoWickets => LosesAtMost(wanted.Wickets, Batted),
            Test_LosenNoWicketsInASession => LosesAtMost(wanted.Wickets, Batted.Where(static innings => innings < 2)),
            Test_LoseLessThan3WicketInAFirstInning => LosesAtMost(wanted.Wickets, Batted.Where(static innings => innings >= 2)),
            _ => false,
        };
    }

    /// <summary>True if no ball of the innings was skipped.</summary>
    private bool IsPlayed(int innings) => counted.SkippedIn(innings).Count == 0;

    private bool HasOverOf(int runs, int innings) =>
        Session.statsManager.OversOf(innings).Exists(over => over.runsScored >= runs && !counted.SkippedIn(innings).Overs.Contains(over.overNumber - 1));

    private bool LosesAtMost(int wickets, IEnumerable<int> innings) => innings.All(one => IsPlayed(one) && match.inningsData[one].TeamWickets <= wickets);
}
