using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.MatchScreens;

public class TossTests
{
    /// <summary>On both toss screens, and whoever wins, the match must follow the announced decision.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_side_announced_as_batting_first_does_bat_first(bool isScene)
    {
        var winners = new HashSet<bool>();
        for (var seed = 1ul; seed < 12 && winners.Count < 2; seed++)
        {
            using var bench = new ScoringBench(seed: seed, isPlayed: true);
            var session = bench.Session;
            session.isMatchActive = false;
            var said = isScene ? PlayScene(bench) : PlayScreen(bench);
            winners.Add(session.isUserWonTheToss);
            Assert.Equal(said.Contains("TO BAT", StringComparison.Ordinal), session.isUserBatting == session.isUserWonTheToss);
            Assert.True(session.isTossScreenShown);
        }
        Assert.Equal(2, winners.Count);
    }

    private static string PlayScreen(ScoringBench bench)
    {
        var screens = World.Current.Interface.Screens;
        screens.Open("TossPanel");
        var toss = screens.Get<TossDecisionUI>("TossPanel");
        Press("CoinSelection/Btn_Tails");
        for (var i = 0; i < 100; i++)
        {
            bench.Play(0.02f);
        }
        var said = toss.Object.RequireComponent<Text>("Sheet/Head/ResultText").Value;
        if (bench.Session.isUserWonTheToss)
        {
            Press("BatOrBowlSelection/Btn_Bowl");
            return "TO BOWL";
        }
        Press("OpponentsChoice/Btn_Next");
        return said;

        void Press(string button) => toss.Object.RequireComponent<Button>("Sheet/" + button).Click();
    }

    private static string PlayScene(ScoringBench bench)
    {
        var screens = World.Current.Interface.Screens;
        screens.Open("TossSelection");
        var toss = screens.Get<UITossSelection>("TossSelection");
        toss.ShowTossCallScreen();
        Press("TossCall/Btn_Heads");
        toss.ShowTossResult();
        if (bench.Session.isUserWonTheToss)
        {
            Press("TossWinSelection/Btn_Bat");
        }
        var said = toss.Object.RequireComponent<Text>("Image_tossResult/Content").Value;
        toss.setNextButtonActive();
        return said;

        void Press(string button) => toss.Object.RequireComponent<Button>(button).Click();
    }
}
