using System.Numerics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Views;

public sealed class OneDeviceTests
{
    private const float FrameTime = 0.04f;
    private const int Patience = 25 * 60 * 30;

    /// <summary>From the main menu through both innings and back, using no other device.</summary>
    [Theory]
    [InlineData(InputDevice.Keyboard)]
    [InlineData(InputDevice.Pointer)]
    [InlineData(InputDevice.Gamepad)]
    public void One_device_is_enough_for_a_whole_match(InputDevice device)
    {
        using var world = GameWorld.Create(new WorldOptions
        {
            Resources = GameBench.Resources, Storage = new MemoryFileStore(), Seed = 5, FailsFast = true, HasViewer = true,
        });
        using var entry = world.Enter();
        world.Input.WindowSize = new Vector2(1280, 720);
        QuickMatch.Chosen = new QuickMatch("INDIA", "PAKISTAN", 2);
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU);
        var player = new ScriptedPlayer(world, device);
        var strokes = 0;
        PlayUntil(static () => GamePlayController.Existing is { isMatchStarted: true });
        PlayUntil(static () => GamePlayController.Existing is null);
        Assert.True(strokes > 2, "The ball was hardly ever played at.");
        Assert.Equal(1, world.Preferences.GetInt("NumberOfMatches"));

        void PlayUntil(Func<bool> isThere)
        {
            for (var frame = 0; !isThere(); frame++)
            {
                Assert.True(frame < Patience, $"He is stuck at {world.Interface.Focus?.Object.Path ?? "play"}.");
                player.Act();
                var hadPlayed = HasPlayedStroke();
                world.Frame(FrameTime);
                strokes += HasPlayedStroke() && !hadPlayed ? 1 : 0;
            }
        }
    }

    private static bool HasPlayedStroke() =>
        GamePlayController.Existing is { isMatchStarted: true } match && GameManager.Instance.IsPlayerBatting && match.m_BatsmanController.mb_IsUserShotPlayed;
}
