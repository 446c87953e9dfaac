using static Sulvaret.Game.BattingTactics;

namespace Sulvaret.Game.Tests.Match;

public sealed class BattingTacticsTests
{
    /// <summary>The side aims to win with a few balls to spare.</summary>
    [Theory]
    [InlineData(30, 60, 2, SteadyCase)]
    [InlineData(75, 60, 2, HurriedCase)]
    [InlineData(100, 60, 2, WildCase)]
    // It saves its last wickets once there is no danger.
    [InlineData(10, 60, 7, CautiousCase)]
    // It hits out at the end, unless that could only lose the match.
    [InlineData(25, 30, 2, WildCase)]
    [InlineData(25, 30, 7, SteadyCase)]
    [InlineData(1, 1, 9, WildCase)]
    public void A_chase_is_as_urgent_as_the_runs_it_still_needs(int needed, int ballsLeft, int wickets, int urgency)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var match = BeginChase(runs: 180);
        (match.CurrentInnings.TotalRuns, match.CurrentInnings.TeamBallsFaced, match.CurrentInnings.TeamWickets) = (181 - needed, 120 - ballsLeft, wickets);

        Assert.Equal(urgency, new BattingTactics(match).getAIBattingCaseIndex());
    }

    [Theory]
    [InlineData(180, HurriedCase)]
    [InlineData(178, CautiousCase)]
    public void A_side_that_has_begun_to_hit_out_goes_on_until_it_needs_less_than_nine_an_over(int target, int preferred)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var match = BeginChase(runs: 240);
        (match.CurrentInnings.TotalRuns, match.CurrentInnings.TeamBallsFaced) = (130, 60);
        var tactics = new BattingTactics(match);
        _ = tactics.ChoosePreferredCase(isFieldPacked: false);
        match.inningsData[0].TotalRuns = target;

        Assert.Equal(preferred, tactics.ChoosePreferredCase(isFieldPacked: false));
    }

    private static MatchInfo BeginChase(int runs)
    {
        var session = GameManager.Instance;
        (session.userTeam, session.opponentTeam, session.isComputerOnly) = (0, 1, true);
        session.matchSettings = new UIMatchSettings.Settings { overs = 20, maxOversPerBowler = 4, difficulty = "MEDIUM" };
        var match = MatchInfo.Current = new MatchInfo();
        match.Initialize(new RainPlan());
        (match.inningsData[0].TotalRuns, match.inningsData[0].TeamBallsFaced, match.currentInningsIndex) = (runs, 120, 1);
        return match;
    }
}
