using System.Numerics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests;

public sealed class FocusTests
{
    private static readonly Key[] Arrows = [Key.Left, Key.Right, Key.Up, Key.Down];

    /// <summary>Most tournament views differ only in their data, and playing up to a page in a match takes long, so only some of those are listed.</summary>
    public static TheoryData<string> Pages =>
    [
        .. MenuViews.All.Concat(QuizViews.All).Select(static view => view.Name).Where(HasChoice),
        "tournaments", "cup-hub", "cup-hub-waiting", "cup-fixtures-long", "cup-fixtures-over", "cup-table-long", "cup-leaders", "cup-ground",
        "cup-team", "cup-team-clubs", "cup-team-crusade", "cup-sides", "cup-crusade", "cup-result",
        "auction-retention", "auction-laptop-0", "auction-laptop-1", "auction-laptop-2", "auction-pause",
        "screen-pause", "screen-skip", "screen-kit-bag", "screen-field", "screen-bowlers", "screen-scorecard", "screen-summary", "graphic-wagonwheel",
    ];

    [Theory]
    [MemberData(nameof(Pages))]
    public void The_arrow_keys_reach_every_button_and_show_where_they_are(string page)
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = GameBench.Resources, Storage = new MemoryFileStore(), FailsFast = true, HasViewer = true });
        using var entered = world.Enter();
        world.Input.WindowSize = new Vector2(1280, 720);
        TutorialProgress.FinishAll();
        Catalogue.Find(page)!.Open();
        world.Frames(20);

        var scope = world.Interface.Focus!.Object.GetComponentInParents<FocusScope>()!.Object;
        List<Button> reached = [world.Interface.Focus];
        for (var i = 0; i < reached.Count; i++)
        {
            foreach (var arrow in Arrows)
            {
                world.Interface.Focus = reached[i];
                world.Input.PressKey(arrow);
                world.Frame(0.001f);
                world.Input.ReleaseKey(arrow);
                world.Frame(0.001f);
                if (!reached.Contains(world.Interface.Focus))
                {
                    reached.Add(world.Interface.Focus);
                }
            }
        }
        Assert.Empty(scope.GetComponentsBelow<Button>().Where(static button => button.CanBePressed).Except(reached).Select(static button => button.Object.Path));
        Assert.Empty(reached.Where(button => reached.Count > 1 && LooksAlike(world, button, reached[button == reached[0] ? 1 : 0])).Select(static button => button.Object.Path));
    }

    /// <summary>Videos, demonstrations and the loading screen have no buttons to choose from, and the hints of a first visit take every key.</summary>
    private static bool HasChoice(string view) =>
        view is not ("menu-ground" or "screen-loading") && !view.StartsWith("video") && !view.StartsWith("help-") && !view.StartsWith("tutorial-");

    /// <summary>True if a button is drawn the same with the focus as without it.</summary>
    private static bool LooksAlike(World world, Button button, Button other) => Draw(world, button, button).SequenceEqual(Draw(world, button, other));

    private static List<DrawItem> Draw(World world, Button button, Button focus)
    {
        world.Interface.Focus = focus;
        // The white plate takes a moment to slide to a new choice.
        world.Frames(8);
        var area = button.Object.RequireComponent<Element>().Bounds;
        var scale = world.Input.WindowSize.Y / world.Interface.WindowSize.Y;
        var drawn = new List<DrawItem>();
        foreach (var item in world.Graphics.Overlay.Items)
        {
            if (area.Contains(item.Area.Centre / scale))
            {
                drawn.Add(item with { Clip = 0 });
            }
        }
        return drawn;
    }
}
