using Sulvaret.Engine.Scene;
using static Sulvaret.Game.BatsmanController;
using static Sulvaret.Game.UmpireController;

namespace Sulvaret.Game.Tests.Match;

/// <summary>
/// Balls that end in every way and are interrupted at random: each leads on to the next ball or the innings' end, and is
/// scored exactly once.
/// </summary>
public sealed class DeliveryCycleTests
{
    private const float FrameTime = 0.04f;

    // In real seconds; longer than any scene, replay or decision.
    private const double LongestWay = 150;

    private static readonly (UmpireSignal[] Signals, BattingStatus OutType, Action<GamePlayController> Prepare)[] Ends =
    [
        ([UmpireSignal.kWideBall], BattingStatus.kNone, match => match.m_BowlerController.mb_IsWideBall = true),
        ([UmpireSignal.kWideBall, UmpireSignal.kWarningBounceBall], BattingStatus.kNone, match => match.m_BowlerController.mb_IsWideBall = true),
        ([UmpireSignal.kNoBall, UmpireSignal.kFreehit], BattingStatus.kNone, match => match.m_BowlerController.mb_IsNoBall = true),
        ([UmpireSignal.kNoBall, UmpireSignal.kBoundary4, UmpireSignal.kFreehit], BattingStatus.kNone, match =>
        {
            match.m_BowlerController.mb_IsNoBall = true;
            SetBoundary(match, 4);
        }),
        ([UmpireSignal.kBoundary4], BattingStatus.kNone, match => SetBoundary(match, 4)),
        ([UmpireSignal.kBoundary6], BattingStatus.kNone, match => SetBoundary(match, 6)),
        ([UmpireSignal.kWarningBounceBall], BattingStatus.kNone, _ => { }),
        ([UmpireSignal.kDeadBall], BattingStatus.kNone, match => match.m_BowlerController.mb_IsDeadBall = true),
        ([UmpireSignal.kOut], BattingStatus.kBowled, match => match.m_BatsmanController.SetBatsmanOutEvent(BattingStatus.kBowled)),
        ([UmpireSignal.kOut], BattingStatus.kCatchOut, match => match.m_BatsmanController.SetBatsmanOutEvent(BattingStatus.kCatchOut)),
        ([UmpireSignal.kOut], BattingStatus.kLBW, match => match.m_BallController.mb_IsLBWAppeal = true),
        ([UmpireSignal.kNotOut], BattingStatus.kLBW, match => match.m_BallController.mb_IsLBWAppeal = true),
        ([UmpireSignal.kNotOut], BattingStatus.kRunOut, _ => { }),
        ([UmpireSignal.kOut], BattingStatus.kRunOut, match =>
        {
            match.m_BatsmanController.mb_IsRunOut = true;
            match.m_BatsmanController.mi_BatsmanIDRBW = match.m_BatsmanController.GetNonStrikeBatsmanStats().ID;
            match.m_BatsmanController.SetBatsmanOutEvent(BattingStatus.kRunOut);
        }),
        ([UmpireSignal.kThirdUmpire], BattingStatus.kStumped, match => match.m_BatsmanController.mb_IsOutStumping = true),
    ];

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 6)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Every_ball_is_scored_once_and_play_moves_on(int seed)
    {
        using var world = GameBench.Make(seed: (ulong)seed);
        new QuickMatch("INDIA", "AUSTRALIA", 5) { IsComputerOnly = true }.StartIn(world);
        using var entered = world.Enter();
        var match = GamePlayController.Instance;
        var chance = new Random(seed);
        var (released, scored, lastChange, wasUnscored) = (0, 0, 0.0, false);
        var story = "";
        while (!world.IsMatchOver())
        {
            world.Frame(FrameTime);
            if (match.IsBallUnscored && !wasUnscored)
            {
                released++;
                wasUnscored = true;
                lastChange = world.Clock.RealTime;
                story = Interrupt(world, match, chance);
            }
            if (!match.IsBallUnscored && wasUnscored)
            {
                scored++;
                wasUnscored = false;
                lastChange = world.Clock.RealTime;
                CheckTotals(match, story);
            }
            Assert.True(world.Clock.RealTime - lastChange < LongestWay, $"Ball {released} leads nowhere after {story}: {match.Standstill()}");
        }
        Assert.Equal(released, scored);
        Assert.True(released >= 20, $"only {released} balls");
    }

    [Fact]
    public void A_late_ending_from_an_earlier_ball_is_ignored()
    {
        using var world = GameBench.Make(seed: 1);
        var flow = world.PlayToFirstBall().Flow;
        using var entered = world.Enter();
        var turn = flow.Turn;
        flow.Report(Ending.BallOver, turn);
        Assert.Equal(turn + 1, flow.Turn);
        flow.Report(Ending.BallOver, turn);
        Assert.Equal(turn + 1, flow.Turn);
    }

    [Fact]
    public void The_watchdog_ends_and_scores_a_stuck_ball()
    {
        using var world = GameBench.Make(seed: 1);
        var match = world.PlayToFirstBall();
        using var entered = world.Enter();
        var end = world.Clock.RealTime + LongestWay;
        while (match.Flow.LostEndings == 0)
        {
            if (match.IsBallUnscored)
            {
                // Drop every pending throw, signal and delay.
                world.Sequences.StopAll();
            }
            world.Frame(FrameTime);
            Assert.True(world.Clock.RealTime < end, match.Standstill());
        }
        Assert.False(match.IsBallUnscored);
    }

    /// <summary>Lets the ball run for a while and then forces an ending: sometimes twice, sometimes with a pause, sometimes not at all.</summary>
    private static string Interrupt(World world, GamePlayController match, Random chance)
    {
        var end = chance.Next(-4, Ends.Length);
        if (end < 0)
        {
            return "play";
        }
        for (var frames = chance.Next(0, 40); frames > 0 && match.IsBallUnscored; frames--)
        {
            world.Frame(FrameTime);
        }
        if (!match.IsBallUnscored || match.wasGameplayResetCalled)
        {
            return "play that was quicker";
        }
        var (signals, outType, prepare) = Ends[end];
        prepare(match);
        match.m_UmpireController.SetUmpireSignals([.. signals], outType, UmpireType.kBowlingEnd, chance.NextSingle() * 2, isFromCutScene: false);
        var story = $"{string.Join(", ", signals)} {outType}";
        switch (chance.Next(5))
        {
            case 0:
                match.m_UmpireController.SetUmpireSignals([UmpireSignal.kOut], BattingStatus.kBowled, UmpireType.kBowlingEnd, 0, isFromCutScene: false);
                return story + ", again";
            case 1:
                match.SetGamePaused(true);
                world.Frame(FrameTime);
                match.SetGamePaused(false);
                return story + ", a pause";
            case 2:
                match.Flow.ReportLater(Ending.BallOver, 0.5f);
                return story + ", a late reset";
            default:
                return story;
        }
    }

    private static void SetBoundary(GamePlayController match, int runs)
    {
        match.m_BatsmanController.IsBoundary = true;
        match.m_BatsmanController.m_RunsTaken = runs;
    }

    private static void CheckTotals(GamePlayController match, string story)
    {
        var info = match.m_MatchInfo;
        var runs = info.BattingSideBatsmenStats.Sum(batsman => batsman.runScored);
        var innings = info.CurrentInnings;
        Assert.True(innings.TotalRuns == runs + innings.Extras, $"{innings.TotalRuns} is not {runs} and {innings.Extras} extras after {story}");
        Assert.InRange(innings.TeamWickets, 0, 10);
    }
}
