using static Sulvaret.Game.BatsmanController.BattingStatus;
using Delivery = Sulvaret.Game.Tests.Match.ScoringBench.Delivery;

namespace Sulvaret.Game.Tests.Match;

public class FiguresTests
{
    public static TheoryData<string, Delivery, string, string> Balls => new()
    {
        // Description, delivery, innings (runs/wickets/balls/extras) and striker (runs/balls), and bowler (runs/balls/wickets).
        { "two off the bat", new(2), "2/0/1/0 2/1", "2/1/0" },
        { "wide", new(0) { IsWide = true, HitsBat = false }, "1/0/0/1 0/0", "1/0/0" },
        { "wide and two byes", new(2) { IsWide = true, IsBye = true, HitsBat = false }, "3/0/0/3 0/0", "3/0/0" },
        { "no-ball hit for three", new(3) { IsNoBall = true }, "4/0/0/1 3/1", "4/0/0" },
        { "four byes", new(4) { IsBye = true, HitsBat = false }, "4/0/1/4 0/1", "0/1/0" },
        { "one leg bye", new(1) { IsLegBye = true, HitsBat = false }, "1/0/1/1 0/1", "0/1/0" },
        { "dead ball", new(0) { IsDead = true, HitsBat = false }, "0/0/0/0 0/0", "0/0/0" },
        { "bowled", new(0, kBowled), "0/1/1/0 0/1", "0/1/1" },
        { "stumped off a wide", new(0, kStumped) { IsWide = true, HitsBat = false }, "1/1/0/1 0/0", "1/0/1" },
        { "run out on the first run", new(0, kRunOut), "0/1/1/0 0/1", "0/1/0" },
        { "run out on the third run", new(2, kRunOut), "2/1/1/0 2/1", "2/1/0" },
        { "run out on the second bye", new(1, kRunOut) { IsBye = true, HitsBat = false }, "1/1/1/1 0/1", "0/1/0" },
    };

    [Theory]
    [MemberData(nameof(Balls))]
    public void Each_kind_of_ball_is_credited_correctly_to_the_innings_the_striker_and_the_bowler(string what, Delivery ball, string batting, string bowling)
    {
        using var bench = new ScoringBench();
        var striker = bench.Batsmen.GetOnStrikeBatsmanStats();
        bench.Score(ball);
        var innings = bench.Innings;
        var bowler = bench.Bowler.m_BowlerStats;
        Assert.Equal(
            $"{what}: {batting}",
            $"{what}: {innings.TotalRuns}/{innings.TeamWickets}/{innings.TeamBallsFaced}/{innings.Extras}"
            + $" {striker.runScored}/{striker.ballFaced}");
        Assert.Equal($"{what}: {bowling}", $"{what}: {bowler.runsGiven}/{bowler.ballsBowled}/{bowler.wicketTaken}");
    }

    [Fact]
    public void Ball_tracking_records_the_legal_balls_of_an_over_and_their_outcomes()
    {
        using var bench = new ScoringBench();
        foreach (var ball in (Delivery[])[new(4), new(0, kBowled), new(0) { IsWide = true, HitsBat = false }, new(0) { IsDead = true, HitsBat = false }, new(1)])
        {
            bench.Score(ball);
        }
        Assert.Equal(
            [(1, 4, false), (2, 0, true), (3, 1, false)],
            bench.Session.statsManager.HawkEyeDataOver.Where(static ball => ball.ballNumber > 0)
                .Select(static ball => (ball.ballNumber, ball.runsScored, ball.isWicketFallen)));
    }

    [Fact]
    public void The_strip_keeps_as_many_of_the_overs_latest_balls_as_fit()
    {
        using var bench = new ScoringBench();
        foreach (var ball in (string[])["6", "WB1", "WB", "0", "NB4", "WB", "1"])
        {
            bench.Match.SetRunsInEachOver(ball);
        }
        Assert.Equal("WB 0 NB4 WB 1 ", bench.Innings.RunsInAOver);
    }

    /// <summary>The player is asked for any new batsman or bowler, and the card says why play stopped.</summary>
    [Theory]
    [InlineData(true, false, 0, UIScoreCard.ScoreCardEvent.kNone, true, true)]
    [InlineData(true, true, 0, UIScoreCard.ScoreCardEvent.kWicketFallen, false, true)]
    [InlineData(true, false, 5, UIScoreCard.ScoreCardEvent.kOverComplete, true, true)]
    [InlineData(true, true, 5, UIScoreCard.ScoreCardEvent.kWicketFallen, false, true)]
    [InlineData(false, true, 0, UIScoreCard.ScoreCardEvent.kWicketFallen, true, true)]
    [InlineData(false, false, 5, UIScoreCard.ScoreCardEvent.kOverComplete, true, false)]
    [InlineData(false, true, 5, UIScoreCard.ScoreCardEvent.kOverComplete, true, false)]
    public void Wickets_and_ends_of_overs_bring_up_the_right_card_and_choices(
        bool isUserBatting, bool isOut, int ballsBefore, UIScoreCard.ScoreCardEvent card, bool hasBatsman, bool hasBowler)
    {
        using var bench = new ScoringBench(isUserBatting: isUserBatting, isPlayed: true);
        for (var i = 0; i < ballsBefore; i++)
        {
            bench.Score(new Delivery(0));
        }
        bench.Score(new Delivery(0, isOut ? kBowled : null));
        Assert.Equal((card, hasBatsman, hasBowler), (bench.Card, bench.Match.isBatsmanSelected, bench.Match.isBowlerSelected));
    }
}
