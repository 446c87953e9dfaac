using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;
namespace Sulvaret.Game.Tests.Menus;
public sealed class ScratchTests(Xunit.Abstractions.ITestOutputHelper log)
{
    [Theory]
    [InlineData(1ul)] [InlineData(2ul)] [InlineData(3ul)]
    public void Way(ulong seed)
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = GameBench.Resources, Storage = new MemoryFileStore(), FailsFast = true, HasViewer = true, Seed = seed });
        using var e = world.Enter();
        var session = GameManager.Instance;
        session.LoadLevelAsync(Defines.SceneID.MAIN_MENU);
        while (session.IsLoading) world.Frame(0.02f);
        var time = 0f; var presses = 0; var since = 0f; var last = ""; var lastScene = ""; BowlerController.BowlerDeliveryState st = default;
        while (time < 60)
        {
            world.Frame(0.02f); time += 0.02f; since += 0.02f;
            var top = world.Interface.Screens.Top?.Name ?? "-";
            if (top != last) { log.WriteLine($"{time:F1} {top}"); last = top; since = 0; }
            var scene = GamePlayController.Existing?.m_CutScenesController is { } c ? c.m_CurrentCutSceneID.ToString() : "";
            if (scene != lastScene) { log.WriteLine($"{time:F1} scene {scene}"); lastScene = scene; }
            if (GamePlayController.Existing?.m_BowlerController is { } b && b.m_BowlerDeliveryState != st) { st = b.m_BowlerDeliveryState; log.WriteLine($"{time:F1} {st} waits {b.IsWaitingForPlayer}"); if (b.IsWaitingForPlayer) { world.Input.PressKey(Key.Space); world.Frame(0.02f); world.Input.ReleaseKey(Key.Space);} }
            if (GamePlayController.Existing is { isMatchStarted: true } m && m.m_BallController.mb_IsBallReleased) { log.WriteLine($"BALL {time:F1} presses {presses}"); return; }
            if (top != "-" && top != "Loading" && since > 0.3f && world.Interface.Focus is { CanBePressed: true } f)
            {
                presses++; log.WriteLine($"   {time:F1} press {f.Object.Name}"); since = 0;
                world.Input.PressKey(Key.Enter); world.Frame(0.02f); world.Input.ReleaseKey(Key.Enter); time += 0.02f;
            }
        }
        log.WriteLine("never; standstill");
    }
}
