using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Match;

/// <summary>A Test that runs out of time is a draw, and is counted and paid like any other match.</summary>
public sealed class EndOfTestMatchTests : IDisposable
{
    private const int LastSession = 14;

    private readonly World world = GameBench.Make();

    public void Dispose() => world.Dispose();

    [Theory]
    // Balls in the earlier innings and in the last. An innings can end mid-over, so the match's overs and the innings' needn't line up.
    [InlineData(2640, 3)]
    [InlineData(2642, 0)]
    [InlineData(2645, 2)]
    public void Skipping_the_last_session_from_mid_over_plays_out_all_450_overs(int ballsBefore, int balls)
    {
        using var entered = world.Enter();
        var match = StartLastSession(ballsBefore, balls);
        world.Press(Key.Escape);
        ScriptedMatch.PlayOn(_ => world.Interface.Screens.IsOpen("Pause"));

        world.SkipAhead("Button_Session");

        Assert.Equal(450 * 6, match.m_MatchInfo.getTotalBallsBowled());
        AssertDrawnAndPaid(match);
    }

    [Fact]
    public void Rain_that_takes_the_last_overs_ends_the_match()
    {
        using var entered = world.Enter();
        var match = StartLastSession(ballsBefore: 440 * 6, balls: 5);
        match.m_MatchInfo.Rain.State = new RainController.DLPrefs
        {
            DLSuspensionType = RainController.DLSuspensionTypes.kSuspensionDuringTestMatch,
            triggerRainInTestMatchAtSession = LastSession,
            triggerRainEffectAtOver = 21,
            oversToReduceInTestMatch = 15,
            isRainEffectActive = true,
        };

        AssertDrawnAndPaid(match);

        Assert.Equal(6, match.m_MatchInfo.CurrentInnings.TeamBallsFaced);
    }

    /// <summary>The player bats last, far behind and with all wickets in hand.</summary>
    private static GamePlayController StartLastSession(int ballsBefore, int balls)
    {
        FirstOvers.Skip();
        new QuickMatch("INDIA", "AUSTRALIA") { Type = Defines.MatchType.TEST_MATCH }.Start();
        var session = GameManager.Instance;
        (session.isUserBatting, session.tossResult) = (true, Defines.TossResult.kUserWonTheTossAndDecidedToBat);
        ScriptedMatch.PlayOn(static match => match is { isMatchStarted: true, Display.CanPause: true, m_BowlerController.CanBowlAtOnce: true });
        var match = GamePlayController.Instance;
        var info = match.m_MatchInfo;
        match.m_BowlerController.WaitForPlayer();
        info.Rain.StopRainEffect();
        foreach (var (index, innings) in info.inningsData.Index())
        {
            innings.teamId_Batting = index % 2 == 0 ? info.opponentTeam : info.userTeam;
        }
        (info.inningsData[0].TotalRuns, info.inningsData[0].TeamBallsFaced) = (900, ballsBefore);
        (info.currentInningsIndex, info.sessionCount, info.ballsAtSessionChanged) = (3, LastSession, 420 * 6);
        info.CurrentInnings.TeamBallsFaced = info.currentBowlerStats!.ballsBowled = balls;
        return match;
    }

    private void AssertDrawnAndPaid(GamePlayController match)
    {
        ScriptedMatch.PlayOn(_ => world.Interface.Screens.IsOpen("MatchResult"));

        Assert.Equal("MATCH DRAWN", MatchOutcome.Of(match.m_MatchInfo).Text);
        Assert.Equal(1, GameManager.Instance.playerAnalytics.PlayerAnalyticsPref.MatchesPlayed);
        Assert.NotNull(GameEconomyAnalytics.Instance.Reward);
    }
}
