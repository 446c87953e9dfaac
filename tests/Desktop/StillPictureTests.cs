using System.Numerics;
using Sulvaret.Engine.Desktop.Painting;
using Sulvaret.Engine.Desktop.Window;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;
using Sulvaret.Game;

namespace Sulvaret.Desktop.Tests;

public sealed class StillPictureTests : IDisposable
{
    private const float FrameTime = 0.04f;
    private const int LongestMatch = 25 * 60 * 15;

    private readonly World world = GameWorld.Create(new WorldOptions { Resources = ContentFolder.Find(), Painter = new SkiaPainter(), FailsFast = true, Seed = 3 });

    public void Dispose() => world.Dispose();

    [Fact]
    public void Pages_that_wait_for_the_player_are_not_redrawn_but_play_is()
    {
        using var entry = world.Enter();
        world.Input.WindowSize = new Vector2(1280, 720);
        var (player, screens) = (new ScriptedPlayer(world), world.Interface.Screens);
        var unseen = new HashSet<string> { "BowlerSelection", "ScoreCard", "InningsSummary", "MatchResult", "MatchReward" };
        new QuickMatch("INDIA", "PAKISTAN", 1).Start();

        PlayUntil(static () => GamePlayController.Existing is { isMatchStarted: true, mb_IsGamePaused: false, m_UIInGameHUD.m_PauseButton.CanBePressed: true });
        Assert.False(ComesToRest());
        PressEscape();
        Assert.True(ComesToRest(), "Pause");
        foreach (var row in (string[])["SCORECARD", "STATISTICS", "SKIP AHEAD", "KIT BAG", "SETTINGS", "HELP"])
        {
            screens.Press(row);
            Assert.True(ComesToRest(), row);
            PressEscape();
        }
        PressEscape();
        PlayUntil(() => unseen.Count == 0);

        void PlayUntil(Func<bool> isDone)
        {
            for (var frame = 0; !isDone(); frame++)
            {
                Assert.True(frame < LongestMatch, $"Never reached: {string.Join(", ", unseen)}");
                player.Act();
                world.Frame(FrameTime);
                if (screens.Top is { } page && unseen.Remove(page.Name))
                {
                    Assert.True(ComesToRest(), page.Name);
                }
            }
        }
    }

    /// <summary>True if, within ten seconds, a whole second passes without a redraw.</summary>
    private bool ComesToRest()
    {
        var (still, held) = (new StillPicture(), 0);
        for (var frame = 0; frame < 250 && held < 25; frame++)
        {
            world.Frame(FrameTime);
            held = still.Holds(world, (1280, 720)) ? held + 1 : 0;
        }
        if (held < 25)
        {
            return false;
        }
        // A camera that moved unseen would make the picture jump at the next redraw.
        var before = CameraPositions();
        world.Frame(FrameTime);
        Assert.Equal(before, CameraPositions());
        return true;
    }

    private Vector3[] CameraPositions() => [.. world.Graphics.Cameras.ToArray().Select(static camera => camera.Transform.Position)];

    private void PressEscape()
    {
        world.Input.PressKey(Key.Escape);
        world.Frame(FrameTime);
        world.Input.ReleaseKey(Key.Escape);
        world.Frame(FrameTime);
    }
}
