namespace Sulvaret.Game;

// Keeps the match from hanging if an ending is never reported.
public sealed partial class MatchFlow
{
    /// <summary>Game seconds after the release, or the last take, before the watchdog ends a delivery.</summary>
    public const float kMaxWaitTimeForReset = 12;

    // Real seconds. The replay limit allows for a slow run-up and a long chase.
    private const float LongestSignals = 40;
    private const float LongestReplay = 45;
    private const float LongestScene = 12;
    private const float LongestWipe = 4;

    private Awaited awaited;
    private CutScenesController.CutSceneID sceneBefore;
    private float waited;

    private enum Awaited
    {
        Nothing,
        Ball,
        Signals,
        Replay,
        Scene,
        Wipe,
    }

    /// <summary>Number of endings that were never reported. It should always be 0.</summary>
    public int LostEndings { get; private set; }

    /// <summary>Restarts the timer, because the ball is still being fielded.</summary>
    public void RestartWatchdog() => waited = 0;

    internal void Watch()
    {
        var now = WhatIsAwaited();
        if (now != awaited || Scene != sceneBefore)
        {
            // Time each scene separately, so that a run of scenes isn't mistaken for a stuck one.
            (awaited, sceneBefore) = (now, Scene);
            waited = 0;
        }
        var clock = match.World.Clock;
        waited += now == Awaited.Ball ? clock.FrameTime : clock.RealFrameTime;
        var limit = now switch
        {
            Awaited.Ball => kMaxWaitTimeForReset,
            Awaited.Signals => LongestSignals,
            Awaited.Replay => LongestReplay,
            Awaited.Scene => LongestScene,
            Awaited.Wipe => LongestWipe,
            _ => float.PositiveInfinity,
        };
        if (waited >= limit)
        {
            EndWhatIsLost();
        }
    }

    private void EndWhatIsLost()
    {
        LostEndings++;
        match.World.Log.Warning(
            "Timed out waiting for the {What} to end: ball {Ball}, scene {Scene}", awaited, match.m_BallController.m_CurrentBallState, Scene);
        waited = 0;
        switch (awaited)
        {
            case Awaited.Ball or Awaited.Signals:
                Report(Ending.BallLost);
                break;
            case Awaited.Replay:
                Report(Ending.ReplayOver);
                break;
            case Awaited.Scene:
                Director.Skip();
                break;
            case Awaited.Wipe:
                match.transitionController.OnAnimationFinished();
                break;
        }
    }

    private Awaited WhatIsAwaited()
    {
        if (match.mb_IsGamePaused || match.Review.IsUnderWay)
        {
            return Awaited.Nothing;
        }
        if (match.transitionController.isTransitionShowed)
        {
            return Awaited.Wipe;
        }
        if (Director.IsPlaying)
        {
            // The captains wait for the player's call.
            return Scene == CutScenesController.CutSceneID.kToss ? Awaited.Nothing : Awaited.Scene;
        }
        if (ReplayManager.Instance.isReplay)
        {
            // The third umpire has no time limit.
            return IsThirdUmpireLooking() ? Awaited.Nothing : Awaited.Replay;
        }
        if (match is { isMatchStarted: true, wasGameplayResetCalled: false, m_BatsmanController.IsBoundary: false })
        {
            return Awaited.Ball;
        }
        return match is { isMatchStarted: true, IsBallUnscored: true } && !Session.IsNets ? Awaited.Signals : Awaited.Nothing;
    }
}
