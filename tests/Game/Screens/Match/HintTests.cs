using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.MatchScreens;

public sealed class HintTests
{
    [Fact]
    public void The_first_ball_waits_until_its_hint_is_read_and_no_later_ball_does()
    {
        using var world = GameWorld.Create(new WorldOptions
        {
            Resources = GameBench.Resources, Storage = new MemoryFileStore(), Seed = 3, FailsFast = true, HasViewer = true,
        });
        using var entered = world.Enter();
        var match = world.PlayToFirstBall();
        MatchBench.TakeOver(bats: true);
        GameManager.Instance.setGameControls((int)ControlType.JOYSTICK);

        match.ActivateCoreGameComponents();
        match.setStartCamera();
        match.setStartCamera();
        world.PlayFor(0.4f);
        for (var step = 0; step < 3; step++)
        {
            Assert.True(Tutorialpanel.isTutorialInProgress, $"step {step}");
            Assert.Equal(0, world.Clock.TimeScale);
            world.Interface.Arrange();
            world.Frame(0.02f);
            world.Input.PressKey(Key.Enter);
            world.Frame(0.02f);
            world.Input.ReleaseKey(Key.Enter);
        }
        Assert.False(Tutorialpanel.isTutorialInProgress);
        Assert.Equal(1, world.Clock.TimeScale);
        world.PlayFor(0.4f);
        Assert.False(Tutorialpanel.isTutorialInProgress);

        match.setStartCamera();
        world.PlayFor(0.4f);
        Assert.False(Tutorialpanel.isTutorialInProgress);
    }
}
