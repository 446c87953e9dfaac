using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests;

/// <summary>Helpers that take a test into the auction hall and through its sales.</summary>
internal static class AuctionEvening
{
    public const int Club = 18;
    public const float FrameTime = 1 / 30f;

    public static AuctionController Room => AuctionController.Instance;

    /// <summary>Stops at the first pool's list.</summary>
    /// <param name="isKeeping">False to retain nobody, which leaves the user more rights to match.</param>
    public static void Enter(World world, bool isKeeping = true)
    {
        AuctionManager.Instance.Begin(Club);
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.AUCTION_SCENE);
        AwaitLoad(world);
        for (var i = 0; !isKeeping && i < AuctionManager.MAX_RETENTIONS_AVAILABE; i++)
        {
            world.Interface.Screens.Press("Place1");
        }
        world.Frames(2);
        // One for the retention page and one for the welcome.
        world.Press(Key.Enter, Key.Enter);
        Assert.Equal("AuctionPool", world.Interface.Screens.Top?.Name);
    }

    public static void AwaitLoad(World world)
    {
        for (var frame = 0; GameManager.Instance.IsLoading; frame++)
        {
            Assert.True(frame < 10_000, "still loading");
            world.Frame(FrameTime);
        }
    }

    /// <summary>Watches without bidding, and starts each pool as it comes up.</summary>
    public static void WatchUntil(World world, Func<bool> isDone)
    {
        const int twoHours = 2 * 60 * 60 * 30;
        for (var frame = 0; !isDone(); frame++)
        {
            Assert.True(frame < twoHours, "it never happened");
            if (world.Interface.Screens.Top is { Name: "AuctionPool" })
            {
                world.Interface.Screens.Press("Btn_Next");
            }
            world.Frame(FrameTime);
        }
    }

    /// <summary>The visible texts under an object.</summary>
    public static string[] Words(SceneObject root) =>
        [.. root.GetComponentsBelow<Text>().Where(static text => text.IsActiveAndEnabled).Select(static text => text.Value)];
}
