namespace Sulvaret.Game;

/// <summary>Drives the match: every member below the coordinator's object, in scene order, whenever it is enabled.</summary>
public sealed partial class GamePlayController
{
    /// <summary>Game seconds from the release, or from the last take, after which a delivery that nobody ended is ended here.</summary>
    public const float kMaxWaitTimeForReset = 12;

    // A replay is slow, so it is given real time; it covers the run-up and a long chase.
    private const float LongestReplay = 45;

    private readonly List<ITickable> _tickables = [];
    private readonly List<IFixedTickable> _fixedTickables = [];
    private readonly List<ILateTickable> _lateTickables = [];
    private readonly List<ITickable> tickPass = [];
    private float resetTimer;
    private float replayTimer;

    /// <summary>Deliveries that the watchdog had to end; in a sound match there are none.</summary>
    public int WatchdogResets { get; private set; }

    public static void RegisterTickable(ITickable member) => Existing?._tickables.Add(member);

    public static void UnregisterTickable(ITickable member) => Existing?._tickables.Remove(member);

    /// <summary>Takes up every member of the finished scene, switched on or not.</summary>
    private void BuildTickLists()
    {
        _tickables.AddRange(Object.GetComponentsBelow<ITickable>());
        _fixedTickables.AddRange(Object.GetComponentsBelow<IFixedTickable>());
        _lateTickables.AddRange(Object.GetComponentsBelow<ILateTickable>());
    }

    void IFrameStep.FrameStep()
    {
        // Members come and go during a pass; they count from the next one.
        tickPass.Clear();
        tickPass.AddRange(_tickables);
        foreach (var member in tickPass)
        {
            if (member.isEnabled)
            {
                member.Tick();
            }
        }
        Watch();
    }

    void IPhysicsStep.PhysicsStep()
    {
        foreach (var member in _fixedTickables)
        {
            if (member.isEnabled)
            {
                member.FixedTick();
            }
        }
        ReplayManager.Instance.FixedTick();
    }

    void IAfterFrameStep.AfterFrameStep()
    {
        foreach (var member in _lateTickables)
        {
            if (member.isEnabled)
            {
                member.LateTick();
            }
        }
    }

    /// <summary>Somebody has the ball: from here it is on its way to its end again.</summary>
    public void RestartWatchdog() => resetTimer = 0;

    /// <summary>A delivery whose end got lost must not hold up the match.</summary>
    private void Watch()
    {
        var replay = ReplayManager.Instance;
        replayTimer = replay.isReplay && !mb_IsGamePaused ? replayTimer + World.Clock.RealFrameTime : 0;
        if (replayTimer >= LongestReplay && replay.m_ReplayType == ReplayType.kNone)
        {
            World.Log.Warning("The replay did not end: {Ball}", m_BallController.m_CurrentBallState);
            ResetGamePlayCycle(bUpdateScore: true, showTransition: false);
        }
        if (wasGameplayResetCalled || !isMatchStarted || replay.isReplay)
        {
            return;
        }
        resetTimer += World.Clock.FrameTime;
        if (resetTimer >= kMaxWaitTimeForReset && !m_BatsmanController.IsBoundary)
        {
            WatchdogResets++;
            World.Log.Warning("No one ended the delivery: {Ball}", m_BallController.m_CurrentBallState);
            ResetGamePlayCycle(bUpdateScore: true, showTransition: true);
        }
    }
}
