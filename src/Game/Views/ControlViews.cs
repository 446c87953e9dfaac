using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A gallery of the interface controls, filled with the game's teams and players.</summary>
internal static class ControlViews
{
    private const int Players = 100;

    public static IEnumerable<View> All =>
    [
        new("controls", "Lists, tiles, strips, rings and text with markup", static () => Open()),
        new("controls-far", "The same, scrolled far down the list and with another team centred", static () =>
        {
            var screen = Open();
            World.Current.Interface.Focus = screen.FindDescendant("Player57")!.RequireComponent<Button>();
            screen.GetComponentBelow<SnapStrip>()!.Centre(7);
        }),
    ];

    private static SceneObject Open()
    {
        var session = GameManager.Instance;
        var screen = Layouts.Build("Controls");
        var (tiles, strip) = (screen.FindDescendant("Tiles")!, screen.FindDescendant("Strip")!);
        foreach (var team in session.m_TeamInfo)
        {
            foreach (var place in new[] { tiles, strip })
            {
                Layouts.MakeCopy("TeamPick", place).RequireComponent<TeamBadge>("Badge").Show(team);
            }
        }
        for (var i = 1; i <= Players; i++)
        {
            var row = screen.FindDescendant("Player" + i)!;
            var words = row.GetComponentsBelow<Text>();
            (words[0].Value, words[1].Value) = (i.ToString(), session.m_TeamInfo[i % session.m_TeamInfo.Count].m_DisplayName);
        }
        screen.FindDescendant("Marked")!.RequireComponent<Text>().Write(
            $"[icon:bat] [Chalk]{"K. [Ball]Anand[/]"}[/] needs [Yellow]{12}[/] off [Yellow]{4}[/] balls, and [icon:sun] goes down behind the pavilion.");
        var shown = strip.RequireComponent<SnapStrip>();
        var (less, more) = (screen.FindDescendant("Less")!.RequireComponent<Button>(), screen.FindDescendant("More")!.RequireComponent<Button>());
        less.Clicked += () => shown.Step(-1);
        more.Clicked += () => shown.Step(1);
        shown.CentredChanged += _ => (less.Interactable, more.Interactable) = (shown.CanStep(-1), shown.CanStep(1));
        screen.AddComponent<Run>();
        return screen;
    }

    /// <summary>Keeps the text rolling and the last ring filling.</summary>
    private sealed class Run : Component, IFrameStep
    {
        private ScrollList roll = null!;
        private Ring clock = null!;

        public void FrameStep()
        {
            roll.Velocity = 40;
            if (!roll.IsHeld && roll.Position >= roll.End)
            {
                roll.MoveTo(0);
            }
            clock.Share = (float)(World.Clock.RealTime / 10 % 1);
        }

        protected override void OnCreated()
        {
            roll = Object.FindDescendant("Roll")!.RequireComponent<ScrollList>();
            clock = Object.FindDescendant("Clock")!.RequireComponent<Ring>();
        }
    }
}
