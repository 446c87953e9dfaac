namespace Sulvaret.Game;

// An ending that got lost must not hold up the match.
public sealed partial class MatchFlow
{
    /// <summary>Game seconds from the release, or from the last take, after which a delivery that nobody ended is ended here.</summary>
    public const float kMaxWaitTimeForReset = 12;

    // A replay is slow, so it is given real time; it covers the run-up and a long chase.
    private const float LongestReplay = 45;

    private float waited;

    /// <summary>Balls and replays that the watchdog had to end; in a sound match there are none.</summary>
    public int LostEndings { get; private set; }

    /// <summary>Somebody has the ball: from here it is on its way to its end again.</summary>
    public void RestartWatchdog() => waited = 0;

    internal void Watch()
    {
        var isReplay = ReplayManager.Instance.isReplay;
        if (match.mb_IsGamePaused || (isReplay ? IsThirdUmpireLooking() : match.wasGameplayResetCalled || match.m_BatsmanController.IsBoundary))
        {
            return;
        }
        var clock = match.World.Clock;
        waited += isReplay ? clock.RealFrameTime : clock.FrameTime;
        if (match.isMatchStarted && waited >= (isReplay ? LongestReplay : kMaxWaitTimeForReset))
        {
            LostEndings++;
            match.World.Log.Warning(
                "No one ended the {What}: {Ball}", isReplay ? "replay" : "delivery", match.m_BallController.m_CurrentBallState);
            Report(isReplay ? Ending.ReplayOver : Ending.BallLost);
        }
    }
}
