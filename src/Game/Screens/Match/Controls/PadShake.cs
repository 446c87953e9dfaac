namespace Sulvaret.Game;

/// <summary>Vibrates the gamepad when the player hits the ball and when a wicket falls.</summary>
public sealed class PadShake : Component, IFrameStep
{
    private bool hasHit;

    private static GamePlayController Match => GamePlayController.Instance;

    public void FrameStep()
    {
        var hits = Match.m_BallController.mb_HitBat && GameManager.Instance.IsPlayerBatting;
        if (hits && !hasHit)
        {
            Shake(strength: 0.35f, seconds: 0.12f);
        }
        hasHit = hits;
    }

    protected override void OnStarted() => Match.Display.Called += Feel;

    private void Feel(BallCall call)
    {
        if (call.IsWicket)
        {
            Shake(strength: 0.8f, seconds: 0.35f);
        }
    }

    private void Shake(float strength, float seconds)
    {
        if (World.Input.LastDevice == Engine.Input.InputDevice.Gamepad && Setting.Vibration.IsOn && !ReplayManager.Instance.isReplay)
        {
            World.Host.Rumble(strength, seconds);
        }
    }
}
