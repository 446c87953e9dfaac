namespace Sulvaret.Engine.Scene;

/// <summary>Makes a single call after a delay in real time, even while the match is paused.</summary>
public sealed class UnScaledTimeHandler : Component, IFrameStep
{
    private float _timer;
    private Action? _onTimerFinished;

    public void Invoke(Action onTimerFinished, float seconds) => (_onTimerFinished, _timer) = (onTimerFinished, seconds);

    void IFrameStep.FrameStep()
    {
        _timer -= World.Clock.RealFrameTime;
        if (_timer <= 0 && _onTimerFinished is { } finished)
        {
            _onTimerFinished = null;
            finished();
        }
    }
}
