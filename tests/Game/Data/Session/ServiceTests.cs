using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Session;

public sealed class ServiceTests
{
    [Fact]
    public void Actions_queued_from_other_threads_run_in_order_one_per_frame()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var queue = MainThreadDispatcher.Instance;
        var told = new List<int>();
        var worker = new Thread(() =>
        {
            queue.QueueOnMainThread(() => told.Add(1));
            queue.QueueOnMainThread(() => told.Add(2));
        });
        worker.Start();
        worker.Join();

        // Queued actions must survive reloading the first scene, as after signing out.
        world.Scenes.Load("Logo_Scene");
        world.Frame(0.01f);
        Assert.Equal([1], told);
        world.Frame(0.01f);
        Assert.Equal([1, 2], told);
    }

    [Fact]
    public void A_service_survives_a_scene_change_only_if_it_runs_the_base_initialisation()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var (session, records, data) = (GameManager.Instance, GamePrefsManager.Instance, SceneService.Instance);

        world.Scenes.Load("Logo_Scene");

        Assert.Same(session, GameManager.Instance);
        Assert.Same(records, GamePrefsManager.Instance);
        Assert.NotSame(data, SceneService.Instance);
        new SceneObject("second").AddComponent<GamePrefsManager>();
        Assert.Same(records, GamePrefsManager.Instance);
        Assert.Single(world.Scenes.FindAll<GamePrefsManager>());
    }

    private sealed class SceneService : Manager<SceneService>
    {
        protected override void OnCreated()
        {
        }
    }
}
