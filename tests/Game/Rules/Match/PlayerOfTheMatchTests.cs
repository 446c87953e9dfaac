namespace Sulvaret.Game.Tests.Match;

public sealed class PlayerOfTheMatchTests
{
    [Fact]
    public void A_winning_all_rounder_beats_a_higher_scoring_loser_and_a_more_expensive_bowler()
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
            (match.userBatsmenStats, 0, 60), (match.userBatsmenStats, 5, 45), (match.userBatsmenStats, 6, 45),
            (match.opponentBatsmenStats, 0, 119),
        })
        {
            batsmen[place].runScored = runs;
            batsmen[place].SetStatus(BatsmanController.BattingStatus.kBowled);
        }
        foreach (var (place, runs) in new[] { (5, 30), (6, 18) })
        {
            var bowler = match.userBowlerStats[place];
            (bowler.wicketTaken, bowler.ballsBowled, bowler.runsGiven) = (2, 24, runs);
        }

        var best = PlayerOfTheMatch.Of(match);

        Assert.Equal((match.userPlayerDetails[6].ID, "45  &  2-18"), (best.Player.ID, best.Figures));
    }
}
