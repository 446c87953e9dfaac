using static Sulvaret.Game.BatsmanController.BattingStatus;

namespace Sulvaret.Game.Tests.Career;

public class PlayerFormTests
{
    [Fact]
    public void Form_covers_batting_and_bowling_over_the_last_five_matches()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        new QuickMatch("INDIA", "AUSTRALIA").Start();
        GameManager.Instance.isUserBatting = true;
        for (var match = 1; match <= 6; match++)
        {
            var state = new MatchInfo();
            state.Initialize(new RainPlan());
            state.currentInningsIndex = 1;
            GameManager.Instance.isUserBatting = false;
            state.inningsData[0].teamId_Batting = state.userTeam;
            var (batsman, bowler) = (state.userBatsmenStats[7], state.userBowlerStats[7]);
            (batsman.runScored, batsman.batStatus) = (match * 10, kOnStrikerEnd);
            (bowler.ballsBowled, bowler.wicketTaken, bowler.runsGiven) = (12, match % 4, 17);
            PlayerForm.RecordMatch(state);
        }
        var eleven = new QuickMatch("INDIA", "AUSTRALIA").Eleven.Men;
        var form = PlayerForm.Record.Load()!;
        Assert.Equal(["20* & 2-17", "30* & 3-17", "40* & 0-17", "50* & 1-17", "60* & 2-17"], form.Of(eleven[7].ID).Select(deed => deed.ToString()));
        Assert.Empty(form.Of(eleven[8].ID));
    }
}
