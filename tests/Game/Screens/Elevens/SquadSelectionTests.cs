using System.Numerics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Elevens;

public sealed class SquadSelectionTests : IDisposable
{
    private readonly World world = GameWorld.Create(new WorldOptions
    {
        Resources = GameBench.Resources, Storage = new MemoryFileStore(), FailsFast = true, HasViewer = true,
    });

    private readonly IDisposable entered;
    private readonly string[] usual;

    public SquadSelectionTests()
    {
        entered = world.Enter();
        world.Input.WindowSize = new Vector2(1280, 720);
        TutorialProgress.FinishAll();
        world.Interface.Screens.Open("PlayingEleven", QuickMatch.Chosen.Setup);
        Frames(30);
        usual = Names();
    }

    public void Dispose()
    {
        entered.Dispose();
        world.Dispose();
    }

    [Theory]
    [InlineData(Key.Up, Key.Enter, Key.Escape)]
    [InlineData(Key.PadUp, Key.PadSouth, Key.PadEast)]
    public void Keys_and_pad_bring_a_reserve_in_with_one_press_and_change_the_order_with_two(Key up, Key press, Key back)
    {
        // From DONE to the last reserve, who comes in for the weaker all-rounder; a second press takes that back.
        Press(up, press);
        Assert.Equal(Swapped(7, 15), Names());
        Press(press);
        Assert.Equal(usual, Names());

        // Across to the eleven: this man changes places with the one above him.
        Press(up == Key.Up ? Key.Left : Key.PadLeft);
        var place = Array.IndexOf(usual, NameOf(world.Interface.Focus!));
        Press(press, up, press);
        Assert.Equal(Swapped(place, place - 1), Names());

        // The back key lets go of a man first, then leaves. What was changed stays.
        Press(press, back);
        Assert.True(world.Interface.Screens.IsOpen("PlayingEleven"));
        Press(back);
        Assert.False(world.Interface.Screens.IsOpen("PlayingEleven"));
        Assert.Equal(Swapped(place, place - 1), QuickMatch.Chosen.Eleven.Men.Select(static man => man.Name.ToUpperInvariant()));
    }

    [Fact]
    public void A_man_is_dragged_to_his_place_and_a_side_without_a_keeper_does_not_go_out()
    {
        Drag("Man3", "Man9");
        Assert.Equal(Swapped(2, 8), Names());
        Drag("Man3", "Text_Final11");
        Assert.Equal(Swapped(2, 8), Names());

        var keeper = Array.FindIndex([.. QuickMatch.Chosen.Eleven.Men], static man => man.WicketkeeperPriority > 0);
        Drag("Reserve1", "Man" + (keeper + 1));
        Click("Btn_Next");
        Assert.True(world.Interface.Screens.IsOpen("PlayingEleven"));
        Assert.Equal("SELECT AT LEAST ONE KEEPER AND 5 BOWLERS", Part("Text_Final11").RequireComponent<Text>().Value);

        // The one who is remembered is the last who could play.
        Assert.Equal(Swapped(2, 8), QuickMatch.Chosen.Eleven.Men.Select(static man => man.Name.ToUpperInvariant()));
        Click("Btn_Usual");
        Click("Btn_Next");
        Assert.False(world.Interface.Screens.IsOpen("PlayingEleven"));
        Assert.True(QuickMatch.Chosen.Eleven.IsUsual);
    }

    private string[] Swapped(int place, int other)
    {
        string[] names = [.. usual];
        (names[place], names[other]) = (names[other], names[place]);
        return names;
    }

    private string[] Names() =>
        [.. world.Interface.Screens.TopObject!.GetComponentsBelow<SquadMan>().Select(static man => NameOf(man))];

    private static string NameOf(Component row) => row.Object.RequireComponent<Text>("Name").Value;

    private SceneObject Part(string name) => world.Interface.Screens.TopObject!.FindDescendant(name)!;

    private void Click(string name) => Drag(name, name);

    private void Drag(string from, string to)
    {
        var (start, end) = (Part(from).RequireComponent<Element>().Bounds.Centre, Part(to).RequireComponent<Element>().Bounds.Centre);
        world.Input.MovePointer(world.Interface.PointerOn(start));
        world.Input.PressPointer();
        Frames(1);
        for (var i = 1; i <= 4; i++)
        {
            world.Input.MovePointer(world.Interface.PointerOn(Vector2.Lerp(start, end, i / 4f)));
            Frames(1);
        }
        world.Input.ReleasePointer();
        Frames(2);
    }

    private void Press(params Key[] keys) => world.Press(keys);

    private void Frames(int count) => world.Frames(count);
}
