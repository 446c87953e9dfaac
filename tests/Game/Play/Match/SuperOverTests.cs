namespace Sulvaret.Game.Tests.Match;

public sealed class SuperOverTests
{
    [Fact]
    public void A_super_over_lasts_an_over_or_two_wickets_a_side()
    {
        for (var seed = 1UL; seed <= 4; seed++)
        {
            using var world = GameBench.Make(seed: seed);
            new QuickMatch("INDIA", "AUSTRALIA", 1) { IsComputerOnly = true, Mode = Defines.GameMode.SUPER_OVER }.StartIn(world);
            world.PlayFor(900);

            Assert.True(world.IsMatchOver());
            // The fourth player is the designated bowler.
            var eleven = world.Match().m_MatchInfo.userPlayerDetails;
            Assert.Equal(eleven.Max(static player => player.BowlingSkill), eleven[3].BowlingSkill);
            var first = world.Match().m_MatchInfo.inningsData[0];
            Assert.True(first is { TeamBallsFaced: 6, TeamWickets: < 2 } or { TeamWickets: 2 }, $"{first.TeamWickets} in {first.TeamBallsFaced}");
        }
    }
}
