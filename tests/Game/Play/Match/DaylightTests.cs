namespace Sulvaret.Game.Tests.Match;

public sealed class DaylightTests
{
    [Fact]
    public void The_light_changes_with_the_sessions_of_a_Test_played_in_one_sitting()
    {
        using var world = GameBench.Make();
        new QuickMatch("INDIA", "AUSTRALIA", 50) { Type = Defines.MatchType.TEST_MATCH, IsComputerOnly = true }.StartIn(world);
        using var entered = world.Enter();
        while (!world.HasBegun())
        {
            world.Frame(0.04f);
        }
        var match = GamePlayController.Instance;
        Assert.Equal(GameManager.StadiumMode.Morning, match.m_Stadium!.Mode);
        match.m_MatchInfo.sessionCount = 2;
        match.ShowScoreCard(UIScoreCard.ScoreCardEvent.kOverComplete);
        Assert.Equal(GameManager.StadiumMode.Evening, match.m_Stadium.Mode);
    }
}
