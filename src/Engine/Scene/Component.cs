using Sulvaret.Engine.Physics;
using Sulvaret.Engine.Timing;

namespace Sulvaret.Engine.Scene;

/// <summary>
/// A part of a scene object. <see cref="OnCreated"/> runs when the object first becomes active, <see cref="OnEnabled"/>
/// and <see cref="OnDisabled"/> on every change, and <see cref="OnStarted"/> before the first frame.
/// </summary>
public abstract class Component
{
    private bool enabled = true;
    private bool isCreated;
    private bool isRunning;
    private bool isStarted;

    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    public World World => Object.World;

    public string Name => Object.Name;

    public bool IsDestroyed { get; private set; }

    /// <summary>The component's own flag, regardless of its object; see <see cref="IsActiveAndEnabled"/>.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled != value)
            {
                enabled = value;
                if (Object is not null)
                {
                    RefreshRunning();
                }
            }
        }
    }

    public bool IsActiveAndEnabled => enabled && !IsDestroyed && Object.IsActiveInHierarchy;

    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    protected virtual void OnStarted()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    /// <summary>
    /// Called when one of this object's colliders starts touching another and at least one of them is a trigger.
    /// </summary>
    public virtual void OnTriggerEnter(Contact contact)
    {
    }

    /// <summary>Called when this object's body hits a solid collider.</summary>
    public virtual void OnCollisionEnter(Contact contact)
    {
    }

    public T? GetComponent<T>()
        where T : class => Object.GetComponent<T>();

    /// <summary>Starts a sequence that ends with this component and cannot be stopped by tag.</summary>
    public SequenceHandle StartSequence(IEnumerator<Wait> steps, Segment segment = Segment.Frame) =>
        World.EngineSequences.Start(steps, segment, tag: null, owner: this);

    public void StopSequences() => World.EngineSequences.StopOwnedBy(this);

    /// <summary>Calls <paramref name="method"/> after a delay in game time, even if the object is inactive.</summary>
    public void CallLater(Action method, float seconds, float repeatEvery = 0) =>
        World.Timers.Add(this, method, seconds, repeatEvery);

    /// <summary>Cancels this component's pending calls to one method, or all of them.</summary>
    public void CancelCalls(Action? method = null) => World.Timers.Cancel(this, method);

    internal void AttachTo(SceneObject owner) => Object = owner;

    internal void RefreshRunning()
    {
        // Enabled may be set before the component is attached to an object.
        if (IsDestroyed || Object is null)
        {
            return;
        }
        if (!isCreated && Object.IsActiveInHierarchy)
        {
            isCreated = true;
            OnCreated();
        }
        var shouldRun = IsActiveAndEnabled;
        if (shouldRun == isRunning)
        {
            return;
        }
        isRunning = shouldRun;
        if (shouldRun)
        {
            World.Register(this);
            OnEnabled();
            if (!isStarted)
            {
                World.QueueStart(this);
            }
        }
        else
        {
            World.Unregister(this);
            OnDisabled();
        }
    }

    internal void StartIfDue()
    {
        if (!isStarted && isRunning)
        {
            isStarted = true;
            OnStarted();
        }
    }

    internal void Destroy()
    {
        if (IsDestroyed)
        {
            return;
        }
        if (isRunning)
        {
            isRunning = false;
            World.Unregister(this);
            OnDisabled();
        }
        IsDestroyed = true;
        World.EngineSequences.StopOwnedBy(this);
        World.Timers.Cancel(this, null);
        if (isCreated)
        {
            OnDestroyed();
        }
    }
}
