using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Match;

public sealed class AnyPlayerTests
{
    private const float FrameTime = 0.02f;

    private static readonly Key[] Keys =
    [
        Key.Space, Key.Space, Key.Space, Key.Enter, Key.Up, Key.Down, Key.Left, Key.Right, Key.Tab, Key.Escape,
        Key.Q, Key.E, Key.A, Key.S, Key.D, Key.F, Key.C, Key.D1, Key.D2, Key.D3,
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Random_key_presses_still_reach_a_result(int seed)
    {
        using var world = GameBench.Make(seed: (ulong)seed);
        new QuickMatch("INDIA", "AUSTRALIA", 2).StartIn(world);
        using var entered = world.Enter();
        var chance = new Random(seed);
        while (!world.IsMatchOver())
        {
            var key = Keys[chance.Next(Keys.Length)];
            world.Input.PressKey(key);
            Run(world, 5);
            world.Input.ReleaseKey(key);
            Run(world, 10);
            if (GamePlayController.Existing is null)
            {
                // The keys left the match, so resume it as the menu would.
                world.Resume(isComputerOnly: false);
            }
            Assert.True(world.Clock.RealTime < 3600, GamePlayController.Instance.Standstill());
        }
        Assert.Equal(0, GamePlayController.Instance.Flow.LostEndings);
    }

    private static void Run(World world, int frames)
    {
        for (; frames > 0; frames--)
        {
            world.Frame(FrameTime);
        }
    }
}
