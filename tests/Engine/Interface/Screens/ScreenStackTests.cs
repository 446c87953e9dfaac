using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Tests.Interface;

public sealed class ScreenStackTests : IDisposable
{
    private readonly InterfaceBench bench = new("<canvas name=\"Display\" component=\"Witness\"/>");
    private readonly List<bool> standstills = [];
    private readonly List<object?> results = [];
    private int refusals;

    public ScreenStackTests()
    {
        const string buttons = "<button name=\"One\" top=\"0\" width=\"100\" height=\"50\"/><button name=\"Two\" top=\"100\" width=\"100\" height=\"50\"/>";
        bench.Offer("Plain", $"<panel focus=\"One\">{buttons}</panel>");
        Screens.Define(
        [
            new("Menu", "Plain") { Back = BackRule.Refused },
            new("Card", "Plain") { StopsPlay = true },
            new("Help", "Plain"),
            new("Offer", "Plain") { Layer = ScreenLayer.Popup, StopsPlay = true, Answers = ["Two"] },
            new("Question", "Plain") { Layer = ScreenLayer.Dialog, Answers = [] },
        ]);
        Screens.StandstillChanged += standstills.Add;
        Screens.BackRefused += () => refusals++;
    }

    private ScreenStack Screens => bench.World.Interface.Screens;

    public void Dispose() => bench.Dispose();

    [Fact]
    public void Back_closes_one_screen_per_press_and_play_resumes_when_the_last_pausing_screen_closes()
    {
        Screens.Open("Menu");
        Screens.Open("Card", whenClosed: results.Add);
        Screens.Open("Offer");
        Assert.Equal("Card Offer", Shown());
        Screens.Open("Help");
        Screens.Open("Help");
        Assert.Equal("Help", Shown());
        Assert.Equal([true], standstills);

        string[] shown = ["Card Offer", "Card", "Menu", "Menu"];
        foreach (var expected in shown)
        {
            bench.Press(Key.Escape);
            Assert.Equal(expected, Shown());
        }
        Assert.Equal([true, false], standstills);
        Assert.Equal([null], results);
        Assert.Equal(1, refusals);
        Assert.Equal(0, bench.Root.RequireComponent<InterfaceBench.Witness>().BackKeys);
    }

    [Fact]
    public void A_dialog_stays_above_pages_opened_later_and_a_covered_screen_gets_its_focus_back()
    {
        Screens.Open("Menu");
        // Run a frame first, because a key that is already down when a screen opens is ignored.
        bench.World.Frame(0.02f);
        bench.Press(Key.Down);
        Screens.Open("Question", whenClosed: answer =>
        {
            results.Add(answer);
            Screens.Open("Question");
        });
        Screens.Open("Help");
        Assert.Equal("Question", Screens.Top!.Name);
        Screens.Close("Question", "YES");
        Assert.Equal(["YES"], results);
        Assert.Equal("Help Question", Shown());
        bench.Press(Key.Escape, Key.Escape);
        Assert.Equal("Two", bench.World.Interface.Focus!.Name);
    }

    [Fact]
    public void Each_screen_reports_its_answer_button_and_closes_with_its_scene()
    {
        var answers = new List<string?>();
        foreach (var name in (string[])["Menu", "Offer", "Question"])
        {
            Screens.Open(name);
            answers.Add(Screens.Answer?.Name);
        }
        Assert.Equal(["One", "Two", null], answers);

        // A covered page must not be reactivated while its scene is being unloaded.
        foreach (var name in (string[])["Help", "Menu", "Help"])
        {
            Screens.Open(name);
        }
        Screens.Close("Help");
        var witness = Screens.Get<FocusScope>("Help").Object.AddComponent<Wakefulness>();
        bench.World.Scenes.Define("next", static _ => []);
        bench.World.Scenes.Load("next");
        Assert.False(Screens.IsAnythingOpen);
        Assert.False(witness.HasWoken);
        Assert.Equal([true, false], standstills);
        Screens.Open("Menu");
        Assert.Equal("Menu", Shown());
    }

    private string Shown() => string.Join(' ', ((string[])["Menu", "Card", "Help", "Offer", "Question"])
        .Where(name => Screens.Get<FocusScope>(name).Object.IsActiveInHierarchy));

    private sealed class Wakefulness : Component
    {
        public bool HasWoken { get; private set; }

        protected override void OnEnabled() => HasWoken = true;
    }
}
