using Sulvaret.Engine.Interface;

namespace Sulvaret.Game.Tests.Panels;

public sealed class PanelHistoryTests
{
    [Fact]
    public void Back_leads_one_panel_back_a_time_and_never_past_the_first()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var screens = world.Interface.Screens;
        var panels = new Dictionary<string, PanelComponent>();
        screens.Open("MainMenu");
        foreach (var name in (string[])["MatchSettings", "Settings"])
        {
            panels[name] = screens.Get<Element>(name).Object.AddComponent<PanelComponent>();
        }
        var history = new PanelHistoryManager();
        foreach (var name in (string[])["MatchSettings", "Settings", "MatchSettings"])
        {
            history.ShowPanelWithHistory(panels[name]);
        }
        var shown = new List<string>();
        while (history.ExecuteBack())
        {
            shown.Add(screens.Top!.Name);
        }
        Assert.Equal(["Settings", "MatchSettings"], shown);
        Assert.Equal("MatchSettings", screens.Top!.Name);
    }
}
