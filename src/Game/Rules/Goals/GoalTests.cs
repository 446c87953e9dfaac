using static Sulvaret.Game.MatchGoal;

namespace Sulvaret.Game;

/// <summary>Whether the match that has just ended meets a goal. The tables' texts say what is tested here.</summary>
public sealed partial class GoalTests(MatchInfo match, MatchOutcome outcome)
{
    private readonly GoalStatistics counted = GoalStatistics.Instance;
    private readonly MatchGoalStats stats = MatchGoalStats.Sum(GoalStatistics.Instance.Innings);

    private static GameManager Session => GameManager.Instance;

    /// <summary>The player's side batted last.</summary>
    private static bool IsChase => Session.isUserBatting;

    private MatchInfo.InningsData First => match.inningsData[0];

    private MatchInfo.InningsData Second => match.inningsData[1];

    public bool IsMet(MatchGoal goal, GoalsData row) =>
        row.isTestMatchGoal == Session.IsTestMatch && (row.isTestMatchGoal ? outcome.IsUsersWin && IsMetInTest(goal, row.Params) : IsMet(goal, row.Params));

    private bool IsMet(MatchGoal goal, GoalParams wanted) =>
        (wanted.MatchOvers == 0 || wanted.MatchOvers == Session.matchSettings.overs) && goal switch
        {
            Score10RunsInAnOver or Score15RunsInAnOver or Score25RunsInAnOver =>
                Session.statsManager.OversOf(IsChase ? 1 : 0).Exists(over => over.runsScored >= wanted.TargetRuns),
            BatFirstAndPlayEntire10Overs or BatFirstAndPlayEntire20Overs or BatFirstAndPlayEntire50Overs => !IsChase,
            LoseLessThan3WicketsIn10Overs or LoseLessThan4WicketsIn20Overs or LoseLessThan3WicketsIn20Overs
                or LoseLessThan2WicketsIn10Overs or LoseLessThan1WicketIn10Overs or LoseLessThan2WicketsIn20Overs => stats.WicketsTaken >= wanted.TargetRuns,
            AllOutIn35OversIn50OversMatch or AllOutIn12OversIn20OversMatch or AllOutIn8OversIn10OversMatch =>
                stats.WicketsTaken == MatchInfo.MAX_FALL_OF_WICKETS && stats.BallsBowled <= wanted.TargetOvers * 6,
            Score80OrMoreIn10Overs or Score150OrMoreIn20Overs or Score320OrMoreIn50Overs => stats.RunsScored >= wanted.TargetRuns,
            BowlAMaidenIn50Overs or BowlAMaidenIn20Overs or Bowl8MaidensIn50Overs or BowlAMaidenIn10Overs or Bowl2MaidensIn10Overs
                or Bowl4MaidensIn20Overs or Bowl15MaidensIn50Overs or Bowl8MaidensIn20Overs or Bowl5MaidensIn10Overs => stats.MaidenOvers >= wanted.Maidens,
            LimitOpponentRR6RunsIn50Overs or LimitOpponentRR6RunsIn20Overs or LimitOpponentRR6RunsIn10Overs =>
                stats.BallsBowled > 5 && stats.RunsGiven * 6 <= wanted.RunRate * stats.BallsBowled,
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
            Test_LoseNoWickets => LosesAtMost(wanted.Wickets, match.inningsData),
            Test_LosenNoWicketsInASession => LosesAtMost(wanted.Wickets, match.inningsData[..2]),
            Test_LoseLessThan3WicketInAFirstInning => LosesAtMost(wanted.Wickets, match.inningsData[2..]),
            _ => false,
        };
    }

    private static bool LosesAtMost(int wickets, MatchInfo.InningsData[] innings) =>
        Array.TrueForAll(innings, one => one.teamId_Batting != Session.userTeam || one.TeamWickets <= wickets);
}
