using System.Runtime.CompilerServices;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests;

public sealed class FinishedMatchTests
{
    [Fact]
    public void NothingOfAFinishedMatchStaysInMemory()
    {
        using var world = GameBench.Make();
        // The first match leaves what the next ones share.
        PlayOneAndLeave(world);

        var gone = PlayOneAndLeave(world);
        GC.Collect();

        var kept = gone.Select(static one => one.Target).OfType<SceneObject>().Where(static one => one.IsDestroyed).Select(static one => one.Path);
        Assert.Empty(kept);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference[] PlayOneAndLeave(World world)
    {
        using var entry = world.Enter();
        var match = SelfPlay.Start(world, new QuickMatch("INDIA", "AUSTRALIA", 1) { Mode = Defines.GameMode.SUPER_OVER });
        match.Finish();
        Assert.True(match.IsOver);
        var all = world.Scenes.All().Select(static one => new WeakReference(one)).ToArray();
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU);
        while (GameManager.Instance.IsLoading)
        {
            world.Frame(0.04f);
        }
        // What runs on over the change of scene has ended by then.
        for (var i = 0; i < 50; i++)
        {
            world.Frame(0.04f);
        }
        return all;
    }
}
