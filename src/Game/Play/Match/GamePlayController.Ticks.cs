namespace Sulvaret.Game;

/// <summary>Drives the match: every member below the coordinator's object, in scene order, whenever it is enabled.</summary>
public sealed partial class GamePlayController
{
    private readonly List<ITickable> _tickables = [];
    private readonly List<IFixedTickable> _fixedTickables = [];
    private readonly List<ILateTickable> _lateTickables = [];
    private readonly List<ITickable> tickPass = [];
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
        Review.Advance();
        Flow.WatchForWinningRun();
        Flow.Watch();
        Haste.FrameStep();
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
        Review.Film.Record();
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
}
