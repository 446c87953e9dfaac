using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Teams;

public class IncompleteSquadTests
{
    [Theory]
    [InlineData(10, false)]
    [InlineData(11, true)]
    public void A_side_without_an_eleven_cannot_start_a_match(int players, bool starts)
    {
        const string squad = "Data/Squad_new/India";
        var lines = GameBench.Resources.ReadText(squad)!.Split('\n');
        using var world = GameWorld.Create(new WorldOptions
        {
            Resources = new MemoryResources(GameBench.Resources) { [squad] = string.Join('\n', lines.Take(players + 1)) },
            FailsFast = true,
        });
        using var entered = world.Enter();

        new QuickMatch("INDIA", "AUSTRALIA").Start();
        world.Frame(0.02f);

        Assert.Equal(starts, GameManager.Instance.IsLoading);
    }
}
