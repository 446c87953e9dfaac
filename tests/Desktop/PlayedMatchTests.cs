using System.Numerics;
using Sulvaret.Engine.Desktop.Painting;
using Sulvaret.Engine.Desktop.Window;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;
using Sulvaret.Game;

namespace Sulvaret.Desktop.Tests;

/// <summary>
/// A whole session off screen, using only keys and the pointer: a two-over match from toss to result, a pause, and the
/// start of the next match. Saves a screenshot of every screen in out/match.
/// </summary>
public sealed class PlayedMatchTests : IDisposable
{
    private const int Width = 1280;
    private const int Height = 720;
    private const float FrameTime = 0.04f;
    private const int FramesBetweenGlances = 201;
    private const int LongestMatch = 25 * 60 * 30;

    private readonly GameWindow window;
    private readonly World world;
    private readonly string folder;
    private readonly Dictionary<string, int> framesShown = [];
    private byte[] lastGlance = [];

    public PlayedMatchTests()
    {
        var resources = ContentFolder.Find();
        window = new GameWindow("test", Width, Height, resources, Serilog.Core.Logger.None, GraphicsQuality.Lean, isHidden: true);
        world = GameWorld.Create(new WorldOptions { Resources = resources, Painter = new SkiaPainter(), FailsFast = true, Seed = 3 });
        world.Input.WindowSize = new Vector2(Width, Height);
        folder = Path.Combine(Path.GetDirectoryName(resources.Root)!, "out", "match");
        Directory.CreateDirectory(folder);
    }

    [Fact]
    public void Keys_and_pointer_lead_from_one_match_to_the_next()
    {
        using var entry = world.Enter();
        var player = new ScriptedPlayer(world);
        new QuickMatch("INDIA", "PAKISTAN", 2).Start();

        Play(player, () => GamePlayController.Existing?.m_MatchInfo?.CurrentInnings.TeamBallsFaced >= 2
            && GamePlayController.Instance.m_UIInGameHUD.m_PauseButton.CanBePressed && !GamePlayController.Instance.mb_IsGamePaused);
        Pause();
        LeaveAndComeBack(player);
        Play(player, () => framesShown.ContainsKey("MatchResult"));
        Play(player, () => GamePlayController.Existing is null);
        Play(player, static () => TossDecisionUI.isTossInProgress);

        string[] screens =
        [
            "TossPanel", "TeamSummary", "BowlerSelection", "ScoreCard", "InningsSummary", "MatchResult", "MainMenu", "batting", "bowling",
        ];
        Assert.Empty(screens.Except(framesShown.Keys));
    }

    public void Dispose()
    {
        world.Dispose();
        window.Dispose();
    }

    private void Play(ScriptedPlayer player, Func<bool> isDone)
    {
        for (var frame = 0; !isDone(); frame++)
        {
            Assert.True(frame < LongestMatch, $"The match stands still. Seen: {string.Join(", ", framesShown.Keys)}");
            player.Act();
            world.Frame(FrameTime);
            Look();
            if (frame % FramesBetweenGlances == 0 && GamePlayController.Existing is { isMatchStarted: true } match)
            {
                Glance(match);
            }
        }
    }

    /// <summary>Checks that the picture is not frozen and that the score strip agrees with the match.</summary>
    private void Glance(GamePlayController match)
    {
        if (match.transitionController.isTransitionShowed)
        {
            // A wipe may cover the whole window with just a few colours.
            return;
        }
        var picture = Draw("Glance");
        Assert.False(world.Interface.Focus is null && picture.AsSpan().SequenceEqual(lastGlance), "The picture is frozen.");
        lastGlance = picture;
        // The strip shows a ball's runs before they are added to the score, so only compare between balls.
        if (match.m_UIScoreBar.Object.IsActiveInHierarchy && !match.IsBallUnscored)
        {
            var innings = match.m_MatchInfo.CurrentInnings;
            var total = match.m_UIScoreBar.Object.RequireComponent<Text>("Total/BattingTeamRunAndWickets");
            Assert.Equal($"{innings.TotalRuns} - {innings.TeamWickets}", total.Value);
        }
    }

    private void Pause()
    {
        Press(Key.Escape);
        Rest();
        Assert.Equal(0, world.Clock.TimeScale);
        Keep("Pause");
        Press(Key.Escape);
        Rest();
        Assert.Equal(1, world.Clock.TimeScale);

        void Rest()
        {
            for (var i = 0; i < 10; i++)
            {
                world.Frame(FrameTime);
            }
        }
    }

    private void LeaveAndComeBack(ScriptedPlayer player)
    {
        var left = Score();
        Press(Key.Escape);
        WaitFor(static () => World.Current.Interface.Focus is { Name: "RESUME" });
        while (world.Interface.Focus!.Name != "LEAVE MATCH")
        {
            Press(Key.Down);
        }
        foreach (var key in (Key[])[Key.Enter, Key.Right, Key.Enter])
        {
            Press(key);
        }
        WaitFor(static () => GamePlayController.Existing is null && World.Current.Interface.Focus is not null);
        Keep("SavedMatch");
        Press(Key.Enter);
        Play(player, static () => GamePlayController.Existing is { isMatchStarted: true });
        Assert.Equal(left, Score());

        static string Score()
        {
            var innings = GamePlayController.Instance.m_MatchInfo.CurrentInnings;
            return $"{innings.TotalRuns}-{innings.TeamWickets} after {innings.TeamBallsFaced}";
        }
    }

    private void WaitFor(Func<bool> isThere)
    {
        const int patience = 25 * 30;
        for (var frame = 0; !isThere(); frame++)
        {
            Assert.True(frame < patience, "What was asked for never came.");
            world.Frame(FrameTime);
        }
    }

    private void Press(Key key)
    {
        world.Input.PressKey(key);
        world.Frame(FrameTime);
        world.Input.ReleaseKey(key);
        world.Frame(FrameTime);
    }

    /// <summary>Saves a screenshot of each screen once it has settled.</summary>
    private void Look()
    {
        const int atRest = 14;
        if (NameOfScreen() is not { } name)
        {
            return;
        }
        var frames = framesShown.GetValueOrDefault(name) + 1;
        framesShown[name] = frames;
        if (frames == atRest)
        {
            Keep(name);
        }
    }

    private string? NameOfScreen()
    {
        if (world.Interface.Screens.Top is { } screen)
        {
            return screen.Name;
        }
        var controls = GamePlayController.Existing?.m_UIInGameHUD.m_MainPanelHUD;
        return controls is not { IsActiveInHierarchy: true } ? null
            : controls.FindChild("BattingControls/ShotBG")!.IsActiveInHierarchy ? "batting"
            : controls.FindChild("BowlingControls/Button_Ok")!.IsActiveInHierarchy ? "bowling"
            : null;
    }

    private void Keep(string name)
    {
        foreach (var item in world.Graphics.Overlay.Items)
        {
            Assert.False(item is { Kind: DrawKind.Glyph, Character: '…' }, $"A text on {name} does not fit its box.");
        }
        Draw(name);
    }

    private byte[] Draw(string name)
    {
        window.Draw(world);
        var picture = window.Renderer.Read(Width, Height);
        PictureFile.Write(Path.Combine(folder, name + ".png"), Width, Height, picture);
        var colors = new HashSet<int>();
        for (var i = 0; i < picture.Length; i += 4 * 97)
        {
            colors.Add(BitConverter.ToInt32(picture, i));
        }
        Assert.True(colors.Count > 40, $"{name} shows next to nothing.");
        return picture;
    }
}
