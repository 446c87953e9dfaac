using Xunit.Abstractions;

namespace Sulvaret.Game.Tests.Match;

public sealed class WholeMatchTests(ITestOutputHelper output)
{
    [Fact]
    public void A_match_loads()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        new QuickMatch("INDIA", "AUSTRALIA", 2) { IsComputerOnly = true }.Start();
        var last = "";
        for (var i = 0; i < 40_000; i++)
        {
            world.Frame(0.016f);
            if (GamePlayController.Existing is { m_MatchInfo: { } info, m_BallController: { } ball } match)
            {
                var innings = info.CurrentInnings;
                var line = $"{info.currentInningsIndex}: {innings.TotalRuns}/{innings.TeamWickets} {innings.TeamBallsFaced} [{innings.RunsInAOver}] {match.m_BowlerController.m_BowlerDeliveryState} scene {match.m_CutScenesController.m_CurrentCutSceneID} paused {match.mb_IsGamePaused} replay {ReplayManager.Instance.isReplay} dogs {match.WatchdogResets}";
                if (line != last)
                {
                    output.WriteLine($"{world.Clock.RealTime:F1} {line}");
                    last = line;
                }
            }
        }
    }
}
