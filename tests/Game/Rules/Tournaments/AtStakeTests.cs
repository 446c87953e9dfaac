using static Sulvaret.Game.Defines.TournamentType;

namespace Sulvaret.Game.Tests.Tournaments;

/// <summary>The cup's pages say what is at stake in the player's next match, and must not promise too much.</summary>
public sealed class AtStakeTests
{
    private const int India = 2;

    /// <summary>
    /// The last league match in a group of six, from which two qualify. The points list starts with the player's, then the opponent's.
    /// </summary>
    [Theory]
    [InlineData(new[] { 8, 4, 4, 4, 2, 2 }, "YOU'RE THROUGH TO THE SEMI-FINALS")]
    [InlineData(new[] { 6, 6, 6, 4, 2, 0 }, "A WIN PUTS YOU IN THE SEMI-FINALS")]
    [InlineData(new[] { 4, 4, 8, 6, 2, 0 }, "LOSE AND YOU'RE OUT")]
    [InlineData(new[] { 2, 4, 8, 6, 4, 0 }, "YOU CAN NO LONGER REACH THE SEMI-FINALS")]
    [InlineData(new[] { 4, 4, 4, 4, 4, 4 }, "A WIN TAKES YOU TO 6 POINTS")]
    public void The_last_group_match_says_what_is_at_stake(int[] points, string expected)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        PlayedCup.Make(WORLD_CUP, "INDIA", played: 4);
        var cup = TournamentFactory.Instance;
        var next = cup.getMatchDataToPlay()!;
        var (own, opponent) = (cup.getTeamPerformance(India)!, cup.getTeamPerformance(next.OpponentOf(India))!);
        var sides = new[] { own, opponent }.Concat(cup.getGroupStandings(next.group).Where(row => row != own && row != opponent));
        foreach (var (side, its) in sides.Zip(points))
        {
            side.points = its;
        }
        Assert.Equal(expected, new CupCourse(cup).AtStake(next));
    }
}
