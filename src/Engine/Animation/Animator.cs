using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Animation;

/// <summary>
/// Runs an actor's state machine: time, events and root motion. It advances with the physics steps, so the outcome does
/// not depend on the frame rate. The drawing code reads the current clip and time and builds the pose.
/// </summary>
public sealed class Animator : Component, IPhysicsStep, IFrameStep
{
    private readonly List<string> triggers = [];
    private readonly Dictionary<string, bool> switches = [];
    private readonly Dictionary<string, float> values = [];
    private readonly HashSet<string> unknown = [];
    private AnimatorController controller = null!;

    /// <summary>Setting this restarts the animator in the controller's first state.</summary>
    public AnimatorController Controller
    {
        get => controller;
        set
        {
            controller = value;
            Enter(value.States[0], 0);
        }
    }

    /// <summary>Playback speed for all states; negative plays backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Keeps playing at time scale 0, for actors in the interface or in a paused match.</summary>
    public bool UsesRealTime { get; set; }

    /// <summary>True if the clip's root motion moves the object.</summary>
    public bool AppliesRootMotion { get; set; }

    public AnimationState State { get; private set; } = null!;

    /// <summary>Seconds since the state was entered, at clip speed.</summary>
    public float StateTime { get; private set; }

    /// <summary>Time in clip lengths. Keeps rising past 1 while the clip loops or holds its last pose.</summary>
    public float NormalisedTime => State.Clip.Length > 0 ? StateTime / State.Clip.Length : 1;

    /// <summary>Incremented whenever a state is entered, even the same state again.</summary>
    public int EntryCount { get; private set; }

    /// <summary>True if the current state is playing mirrored.</summary>
    public bool IsMirrored => State.Mirror is { } rule && (rule.Switch is null || GetBool(rule.Switch) == rule.When);

    public bool IsIn(string state) => State.Name == state;

    public void SetTrigger(string name)
    {
        if (!controller.Triggers.ContainsKey(name))
        {
            if (unknown.Add(name))
            {
                World.Log.Warning("{Animator} has no trigger {Trigger}", controller.Name, name);
            }
            return;
        }
        if (!triggers.Contains(name))
        {
            triggers.Add(name);
        }
    }

    public void ResetTrigger(string name) => triggers.Remove(name);

    public void ResetTriggers() => triggers.Clear();

    public bool GetBool(string name) => switches.GetValueOrDefault(name);

    public void SetBool(string name, bool value) => switches[name] = value;

    public float GetFloat(string name) => values.GetValueOrDefault(name);

    public void SetFloat(string name, float value) => values[name] = value;

    public void Play(string state, float normalisedTime = 0)
    {
        if (controller.Find(state) is { } target)
        {
            Enter(target, normalisedTime * target.Clip.Length);
        }
        else
        {
            World.Log.Warning("{Animator} has no state {State}", controller.Name, state);
        }
    }

    public void Play(int stateHash, float normalisedTime = 0)
    {
        if (controller.Find(stateHash) is { } target)
        {
            Enter(target, normalisedTime * target.Clip.Length);
        }
    }

    void IPhysicsStep.PhysicsStep()
    {
        if (!UsesRealTime)
        {
            Advance(World.Clock.PhysicsStepLength);
        }
    }

    void IFrameStep.FrameStep()
    {
        if (UsesRealTime)
        {
            Advance(World.Clock.RealFrameTime);
        }
    }

    private void Advance(float seconds)
    {
        if (triggers.Count > 0)
        {
            var trigger = triggers[0];
            triggers.RemoveAt(0);
            var target = State.OwnTriggers?.GetValueOrDefault(trigger) ?? controller.Triggers[trigger];
            Enter(controller.Find(target)!, 0);
        }

        var entry = EntryCount;
        var from = StateTime;
        var to = from + (seconds * Speed * State.Speed);
        var clip = State.Clip;
        var end = State.Next is null ? float.PositiveInfinity : clip.Length * State.NextAt;
        StateTime = MathF.Min(to, end);
        Travel(clip, from, StateTime);
        Report(clip, from, StateTime, entry);
        if (EntryCount == entry && to >= end)
        {
            Enter(controller.Find(State.Next!)!, to - end);
        }
    }

    private void Travel(AnimationClip clip, float from, float to)
    {
        if (!AppliesRootMotion || clip.RootPath.Length == 0 || clip.Length <= 0)
        {
            return;
        }
        var step = Travelled(clip, to) - Travelled(clip, from);
        if (IsMirrored)
        {
            step.X = -step.X;
        }
        Transform.Position += Vector3.Transform(step, Transform.Rotation);
    }

    private static Vector3 Travelled(AnimationClip clip, float time)
    {
        var share = time / clip.Length;
        if (!clip.Loops || share <= 1)
        {
            return clip.RootAt(share);
        }
        var rounds = MathF.Floor(share);
        return (clip.RootPath[^1] * rounds) + clip.RootAt(share - rounds);
    }

    private void Tell(int parameter) =>
        Object.TellUpwards<IAnimationEventReceiver>(receiver => receiver.OnAnimationFinishedWithParam(parameter));

    /// <summary>Raises each event in the interval once, stopping early if a handler changes the state.</summary>
    private void Report(AnimationClip clip, float from, float to, int entry)
    {
        if (clip.Events.Length == 0 || to <= from)
        {
            return;
        }
        var round = clip.Loops && clip.Length > 0 ? MathF.Floor(from / clip.Length) : 0;
        do
        {
            for (var i = 0; i < clip.Events.Length; i++)
            {
                var passed = clip.Events[i];
                var time = passed.Time + (round * clip.Length);
                if (time > to || (time <= from && !(from == 0 && time == 0)))
                {
                    continue;
                }
                if (passed.Parameter is { } parameter)
                {
                    Tell(parameter);
                }
                else
                {
                    Object.TellUpwards<IAnimationEventReceiver>(static receiver => receiver.OnAnimationFinished());
                }
                if (EntryCount != entry)
                {
                    return;
                }
            }
            round++;
        }
        while (clip.Loops && clip.Length > 0 && round * clip.Length < to);
    }

    private void Enter(AnimationState state, float time)
    {
        State = state;
        StateTime = time;
        EntryCount++;
    }
}
