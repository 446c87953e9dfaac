using System.Text;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Services;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Menus;

public sealed class GamePromotionTests
{
    [Fact]
    public void The_menu_promotes_untried_modes_until_none_are_left()
    {
        var storage = new MemoryFileStore();
        using (var world = Start(storage))
        {
            using var entered = world.Enter();
            Assert.Equal("TOURNAMENTS", Presented(world));
            GameManager.Instance.TakeUp(MatchKind.OfCup(Defines.TournamentType.CHAMPIONS_CUP));
            Assert.Equal("TOURNAMENTS", Presented(world));
            var cup = TournamentFactory.Instance;
            cup.setUserTeam(cup.getAllTeams()[0]);
            cup.setTournamentSettings(new UIMatchSettings.Settings { overs = 5, maxOversPerBowler = 1, difficulty = "EASY" });
            cup.startTournament();
            Assert.Equal("AUCTION LEAGUE", Presented(world));
            cup.deleteOldTournamnet();
            Assert.Equal("AUCTION LEAGUE", Presented(world));
            world.Interface.Screens.Press("Btn_Close");
            Assert.Null(NameOn(world));
            Assert.Equal("QUIZ", Presented(world));
        }
        using var later = Start(storage);
        using var again = later.Enter();
        Assert.Equal("QUIZ", Presented(later));
        later.Interface.Screens.Press("Tile");
        Assert.Equal("Quiz", later.Interface.Screens.Top!.Name);
        later.Interface.Screens.Press("Btn_Play");
        Assert.Null(Presented(later));
    }

    [Fact]
    public void A_remote_value_can_switch_a_tile_off()
    {
        var storage = new MemoryFileStore();
        storage.Write(LocalRemoteValues.FileName, Encoding.UTF8.GetBytes("""{ "Inhouse_Ad_1": false, "Inhouse_Ad_2": 3 }"""));
        using var world = Start(storage);
        using var entered = world.Enter();
        Assert.Equal("AUCTION LEAGUE", Presented(world));
    }

    private static World Start(IFileStore storage) => GameWorld.Create(new WorldOptions
    {
        Resources = GameBench.Resources, Storage = storage, FailsFast = true, HasViewer = true,
    });

    /// <summary>The mode that the tile shows when the menu opens, or null if there is no tile.</summary>
    private static string? Presented(World world)
    {
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU);
        while (GameManager.Instance.IsLoading)
        {
            world.Frames(1);
        }
        world.Frames(1);
        return NameOn(world);
    }

    private static string? NameOn(World world) =>
        world.Interface.Screens.TopObject!.FindDescendant("Promotion") is { IsActiveInHierarchy: true } tile ? tile.FindDescendant("Name")!.RequireComponent<Text>().Value : null;
}
