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

    /// <summary>The player may press again to hurry the coin along, just as it lands.</summary>
    [Theory]
    [InlineData("TossPanel")]
    [InlineData("TossSelection")]
    public void Winning_the_toss_leaves_time_to_read_the_choice_to_bat_or_bowl(string screen)
    {
        for (var seed = 1ul; ; seed++)
        {
            using var bench = new ScoringBench(seed: seed, isPlayed: true);
            var world = World.Current;
            var screens = world.Interface.Screens;
            bench.Session.isMatchActive = false;
            screens.Open(screen);
            AwaitAnswer("Btn_Heads").Click();
            if (AwaitAnswer("Btn_Bat", "Btn_Next") is not { Object.Name: "Btn_Bat" } bat)
            {
                continue;
            }
            bat.Click();
            Assert.True(bat.CanBePressed);
            world.Frames(31);
            bat.Click();
            Assert.False(bat.CanBePressed);
            return;

            Button AwaitAnswer(params string[] names)
            {
                world.Frames(40);
                while (screens.Answer is not { } answer || !names.Contains(answer.Object.Name))
                {
                    world.Frames(1);
                }
                return screens.Answer;
            }
        }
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
        toss.OnButtonClick(UITossSelection.ButtonTags.kHeads);
        toss.ShowTossResult();
        if (bench.Session.isUserWonTheToss)
        {
            toss.OnButtonClick(UITossSelection.ButtonTags.kBatting);
        }
        var said = toss.Object.RequireComponent<Text>("Image_tossResult/Content").Value;
        toss.setNextButtonActive();
        return said;
    }
}
