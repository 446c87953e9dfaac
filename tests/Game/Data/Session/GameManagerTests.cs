using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Session;

public sealed class GameManagerTests
{
    [Fact]
    public void Slow_motion_recovers_at_half_a_unit_per_real_second_and_survives_a_pause()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var session = GameManager.Instance;
        session.SetTimeScale(0.5f, isSlow: true);
        Assert.Equal(0.5f, world.Clock.TimeScale);
        session.SetTimeScale(1, isSlow: true);
        for (var i = 0; i < 50; i++)
        {
            world.Frame(0.01f);
        }
        Assert.Equal(0.75f, world.Clock.TimeScale, 3);

        for (var i = 0; i < 60; i++)
        {
            world.Frame(0.01f);
        }
        Assert.Equal(1, world.Clock.TimeScale);

        session.SetTimeScale(0.4f);
        session.PauseGame();
        Assert.Equal(0, world.Clock.TimeScale);
        session.ResumeGame();
        Assert.Equal(0.4f, world.Clock.TimeScale);
    }

    [Fact]
    public void Leaving_a_paused_match_does_not_freeze_the_menu()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        GameManager.Instance.SetTimeScale(0);
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU);
        for (var i = 0; i < 10; i++)
        {
            world.Frame(0.02f);
        }
        Assert.Equal((false, 1), (GameManager.Instance.IsLoading, world.Clock.TimeScale));
    }

    [Fact]
    public void Quality_is_automatic_on_the_first_run_and_the_players_choice_applies_afterwards()
    {
        var storage = new MemoryFileStore();
        using (var first = GameBench.Make(storage))
        {
            using var entered = first.Enter();
            Assert.Equal(GameManager.QualityLevel.Low, GameManager.Instance.qualityLevel);
            first.Preferences.SetInt("UserCustomDeviceConfig", (int)GameManager.QualityLevel.High);
        }
        using var second = GameBench.Make(storage);
        using var again = second.Enter();
        Assert.Equal(GameManager.QualityLevel.High, GameManager.Instance.qualityLevel);
    }

    [Theory]
    [InlineData(0, false, false, false)]
    [InlineData(1, true, true, false)]
    [InlineData(2, true, false, false)]
    [InlineData(3, false, false, true)]
    [InlineData(5, false, false, true)]
    public void Control_schemes_set_their_flags_and_an_unknown_scheme_changes_nothing(int type, bool swipe, bool classic, bool pro)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var session = GameManager.Instance;

        session.setGameControls(type);

        Assert.Equal((swipe, classic, pro), (session.IsSwipeControlActive, session.IsClassicControlsActive, session.IsProControlActive));
    }
}
