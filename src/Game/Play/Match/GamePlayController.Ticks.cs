namespace Sulvaret.Game;

/// <summary>Ticks every enabled member under the coordinator's object, in scene order.</summary>
public sealed partial class GamePlayController
{
    private readonly List<ITickable> _tickables = [];
    private readonly List<IFixedTickable> _fixedTickables = [];
    private readonly List<ILateTickable> _lateTickables = [];
    private readonly List<ITickable> tickPass = [];
    public static void RegisterTickable(ITickable member) => Existing?._tickables.Add(member);

    public static void UnregisterTickable(ITickable member) => Existing?._tickables.Remove(member);

    /// <summary>Collects every member of the finished scene, enabled or not.</summary>
    private void BuildTickLists()
    {
        _tickables.AddRange(Object.GetComponentsBelow<ITickable>());
        _fixedTickables.AddRange(Object.GetComponentsBelow<IFixedTickable>());
        _lateTickables.AddRange(Object.GetComponentsBelow<ILateTickable>());
    }

    void IFrameStep.FrameStep()
    {
        // Iterate over a copy, because members can be added or removed during a pass.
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
