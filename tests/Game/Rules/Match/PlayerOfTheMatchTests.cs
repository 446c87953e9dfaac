namespace Sulvaret.Game.Tests.Match;

public sealed class PlayerOfTheMatchTests
{
    [Fact]
    public void An_all_rounder_of_the_winners_comes_before_a_loser_with_more_runs()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var match = world.PlayToFirstBall().m_MatchInfo;
        GameManager.Instance.isUserBatting = false;
        (match.inningsData[0].teamId_Batting, match.inningsData[0].TotalRuns) = (match.userTeam, 150);
        match.currentInningsIndex = 1;
        (match.inningsData[1].teamId_Batting, match.inningsData[1].TotalRuns) = (match.opponentTeam, 120);
        foreach (var (batsmen, place, runs) in new[]
        {
            (match.userBatsmenStats, 0, 60), (match.userBatsmenStats, 6, 45), (match.opponentBatsmenStats, 0, 119),
        })
        {
            batsmen[place].runScored = runs;
            batsmen[place].SetStatus(BatsmanController.BattingStatus.kBowled);
        }
        (match.userBowlerStats[6].wicketTaken, match.userBowlerStats[6].ballsBowled, match.userBowlerStats[6].runsGiven) = (2, 24, 18);

        var best = PlayerOfTheMatch.Of(match);

        Assert.Equal((match.userPlayerDetails[6].ID, "45  &  2-18"), (best.Player.ID, best.Figures));
    }
}
