using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.MatchScreens;

public sealed class SkipTests
{
    [Fact]
    public void Five_overs_skipped_from_the_pause_lead_back_into_play()
    {
        using var world = GameBench.Make(seed: 3);
        using var entered = world.Enter();
        new QuickMatch("INDIA", "AUSTRALIA", 20) { IsComputerOnly = true }.StartIn(world);
        while (!world.HasBegun())
        {
            world.Frame(0.04f);
        }
        var match = world.Match();
        var innings = match.m_MatchInfo.CurrentInnings;

        match.m_UIInGameHUD.OnPause();
        Click(match, "Panel_Pause_Ingame/Body/ButtonLayout/Button_AutoPlay");
        Click(match, "Panel_AutoPlay/Body/ButtonLayout/Button_FiveOvers");
        Assert.Equal(30, innings.TeamBallsFaced);

        for (var frame = 0; frame < 25 * 120 && innings.TeamBallsFaced < 32; frame++)
        {
            world.Frame(0.04f);
        }
        Assert.InRange(innings.TeamBallsFaced, 32, 36);
    }

    private static void Click(GamePlayController match, string path)
    {
        var at = match.m_UIInGameHUD.m_InGameScreens;
        foreach (var name in path.Split('/'))
        {
            at = at.FindChild(name)!;
        }
        var button = at.RequireComponent<Button>();
        Assert.True(button.CanBePressed, path);
        button.Click();
    }
}
