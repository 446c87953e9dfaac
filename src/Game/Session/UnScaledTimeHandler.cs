namespace Sulvaret.Game;

/// <summary>One call after some real time, also while the match is paused. Lives on an object of its own.</summary>
public sealed class UnScaledTimeHandler : Component, IFrameStep
{
    private float _timer;
    private Action? _onTimerFinished;

    public void Invoke(Action onTimerFinished, float seconds) => (_onTimerFinished, _timer) = (onTimerFinished, seconds);

    public void Cancel()
    {
        _onTimerFinished = null;
        Object.Destroy();
    }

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
