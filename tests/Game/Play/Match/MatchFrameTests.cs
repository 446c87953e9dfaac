using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Match;

public sealed class MatchFrameTests
{
    private const float FrameTime = 1f / 60;
    private const int Frames = 600;

    /// <summary>Per-frame allocations add up to garbage collection stutters. Frames with events may allocate.</summary>
    [Fact]
    public void Most_frames_of_a_watched_match_allocate_nothing()
    {
        // Warm up first: motions are computed and cached on first use.
        Watch();
        Assert.Equal(0, Watch()[Frames * 3 / 4]);
    }

    /// <returns>Bytes allocated in each frame, in ascending order.</returns>
    private static long[] Watch()
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = GameBench.Resources, HasViewer = true, FailsFast = true, Seed = 1 });
        world.Input.WindowSize = new Vector2(1280, 720);
        using var entry = world.Enter();
        new QuickMatch("INDIA", "AUSTRALIA") { IsComputerOnly = true }.Start();
        while (GamePlayController.Existing is not { isMatchStarted: true })
        {
            world.Frame(FrameTime);
        }

        var garbage = new long[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            world.Frame(FrameTime);
            garbage[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(garbage);
        return garbage;
    }
}
