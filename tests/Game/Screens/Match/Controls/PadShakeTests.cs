using Sulvaret.Engine.Host;
using Sulvaret.Engine.Input;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.Screens;

public sealed class PadShakeTests
{
    [Theory]
    [InlineData(Key.PadNorth, 1, true)]
    [InlineData(Key.PadNorth, 0, false)]
    [InlineData(Key.Space, 1, false)]
    public void A_wicket_vibrates_the_gamepad_only_if_it_is_in_use_and_vibration_is_on(Key lastPressed, int setting, bool isFelt)
    {
        var host = new ShakingHost();
        using var world = GameWorld.Create(new() { Resources = GameBench.Resources, Host = host, FailsFast = true });
        using var entered = world.Enter();
        var match = world.PlayToFirstBall();
        Setting.Vibration.Chosen = setting;
        world.Input.PressKey(lastPressed);
        match.Display.Call(new BallCall("OUT", IsWicket: true));
        Assert.Equal(isFelt, host.HasShaken);
    }

    private sealed class ShakingHost : IHostServices
    {
        public bool HasShaken { get; private set; }

        public string AccountName => "";

        public bool CanRumble => true;

        public bool Copy(string text) => false;

        public void Rumble(float strength, float seconds) => HasShaken = true;
    }
}
