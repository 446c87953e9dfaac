namespace Sulvaret.Game;

public sealed partial class GameManager
{
    // How fast the time scale eases out of slow motion, per real second.
    private const float TimeScaleEasing = 0.5f;

    private bool increaseTimeScale;
    private float finalTimeScale;

    /// <summary>The scale to which <see cref="ResumeGame"/> returns.</summary>
    public float timeScale;

    /// <param name="isSlow">Ease up to a higher scale instead of jumping there.</param>
    public void SetTimeScale(float timeScale, bool isSlow = false)
    {
        increaseTimeScale = isSlow && timeScale > World.Clock.TimeScale;
        if (increaseTimeScale)
        {
            finalTimeScale = timeScale;
        }
        else
        {
            World.Clock.TimeScale = timeScale;
        }
    }

    public void PauseGame()
    {
        timeScale = World.Clock.TimeScale;
        SetTimeScale(0);
        SoundManager.Instance.PauseGameSound();
    }

    public void ResumeGame()
    {
        SetTimeScale(timeScale);
        SoundManager.Instance.ResumeGameSound();
    }

    private void EaseTimeScale()
    {
        if (!increaseTimeScale)
        {
            return;
        }
        var next = World.Clock.TimeScale + (World.Clock.RealFrameTime * TimeScaleEasing);
        increaseTimeScale = next < finalTimeScale;
        World.Clock.TimeScale = MathF.Min(next, finalTimeScale);
    }

    void IFrameStep.FrameStep()
    {
        EaseTimeScale();
        World.TargetFrameRate = targetFPS;
        MainThreadDispatcher.Instance.Tick();
        SoundManager.Instance.Tick();
        if (World.Input.HasLostGamepad)
        {
            showToastOnUiThread("GAMEPAD DISCONNECTED");
        }
    }
}
