using Serilog;
using Sulvaret.Engine.Audio;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Host;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Physics;
using Sulvaret.Engine.Random;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Services;
using Sulvaret.Engine.Storage;
using Sulvaret.Engine.Timing;

namespace Sulvaret.Engine.Scene;

/// <summary>
/// One running game: its scene, clocks, physics, randomness and storage. Several may live in one process, one a
/// thread; <see cref="Current"/> is the one that runs on the calling thread.
/// </summary>
/// <remarks>
/// The frame is left-handed: y up, +x to the right when looking along +z, yaw +90 turns +z into +x. The renderer
/// mirrors once; nothing else does.
/// </remarks>
public sealed class World : IDisposable
{
    [ThreadStatic]
    private static World? current;

    private readonly StepList<IFrameStep> frameSteps = new();
    private readonly StepList<IPhysicsStep> physicsSteps = new();
    private readonly StepList<IAfterFrameStep> afterFrameSteps = new();
    private readonly Queue<Component> awaitingStart = new();

    public World(WorldOptions options)
    {
        Log = options.Log;
        HasViewer = options.HasViewer || options.Painter is not null;
        FailsFast = options.FailsFast;
        IsLive = options.IsLive;
        Host = options.Host;
        IsConnected = options.IsConnected;
        Calendar = options.Calendar;
        Resources = options.Resources;
        Storage = options.Storage;
        Services = options.Services ?? new LocalServices(options.Storage, options.Calendar, options.Log);
        Seed = options.Seed;
        Random = new RandomSource(Seed);
        Clock = new Clock();
        Sequences = new Scheduler(this);
        EngineSequences = new Scheduler(this);
        Timers = new TimerList(this);
        Physics = new PhysicsSpace();
        Graphics = new GraphicsScene(this);
        Painter = options.Painter;
        Input = new InputState();
        Interface = new UserInterface(this);
        Audio = new AudioMixer();
        Preferences = new Preferences(options.Storage, options.Log);
        Scenes = new SceneLoader(this);
    }

    /// <summary>The world that runs on this thread.</summary>
    public static World Current =>
        current ?? throw new InvalidOperationException("No world runs on this thread: wrap the call in World.Enter().");

    /// <summary>True if this world runs on the calling thread.</summary>
    public bool IsCurrent => current == this;

    public ILogger Log { get; }

    /// <summary>Somebody looks at this world; where nobody does, components skip all that only serves the picture.</summary>
    public bool HasViewer { get; }

    /// <summary>Makes pictures from drawing orders, where there is a window or a screenshot to make them for.</summary>
    public IPainter? Painter { get; }

    public bool FailsFast { get; }

    /// <inheritdoc cref="WorldOptions.IsLive"/>
    public bool IsLive { get; }

    public IHostServices Host { get; }

    public IServiceLayer Services { get; }

    public bool IsConnected { get; }

    /// <summary>The date; all that happens in play goes by <see cref="Clock"/>.</summary>
    public TimeProvider Calendar { get; }

    public Clock Clock { get; }

    public IResourceStore Resources { get; }

    public IFileStore Storage { get; }

    public Preferences Preferences { get; }

    /// <summary>Lets code that must not disturb <see cref="Random"/> derive a repeatable source of its own.</summary>
    public ulong Seed { get; }

    public RandomSource Random { get; }

    public PhysicsSpace Physics { get; }

    public InputState Input { get; }

    /// <summary>Frames a second that the game wants; a window keeps to the nearest rate that its display shows evenly.</summary>
    public int TargetFrameRate { get; set; } = 60;

    public UserInterface Interface { get; }

    public GraphicsScene Graphics { get; }

    public AudioMixer Audio { get; }

    public SceneLoader Scenes { get; }

    /// <summary>The game's timed sequences, which a delivery's reset may stop as a whole.</summary>
    public Scheduler Sequences { get; }

    /// <summary>Sequences that "stop all" must spare: scene loading, interface movement, writes.</summary>
    public Scheduler EngineSequences { get; }

    /// <summary>Set when the player leaves the game: the host then ends it.</summary>
    public bool IsEnding { get; set; }

    internal TimerList Timers { get; }

    internal WorldSlots Slots { get; } = new();

    /// <summary>Makes this the thread's running world until the result is disposed.</summary>
    public WorldEntry Enter()
    {
        var entry = new WorldEntry(current);
        current = this;
        return entry;
    }

    internal static void Leave(World? previous) => current = previous;

    /// <summary>
    /// One frame: frame steps and sequences, then as many physics steps as are due, then the after-frame work.
    /// </summary>
    /// <param name="realSeconds">Real time since the last frame.</param>
    public void Frame(float realSeconds)
    {
        using var entry = Enter();
        Clock.BeginFrame(realSeconds);
        Interface.BeginFrame();
        StartNewComponents();

        frameSteps.Run(static step => step.FrameStep());
        Sequences.Run(Segment.Frame, Clock.FrameTime);
        EngineSequences.Run(Segment.Frame, Clock.FrameTime);
        Timers.Advance(Clock.FrameTime);

        while (Clock.TakePhysicsStep())
        {
            PhysicsStep();
        }

        // Without a physics step in this frame, what came into being in it has not begun yet.
        StartNewComponents();
        afterFrameSteps.Run(static step => step.AfterFrameStep());
        Sequences.Run(Segment.AfterFrame, Clock.FrameTime);
        EngineSequences.Run(Segment.AfterFrame, Clock.FrameTime);
        Graphics.EndFrame();
        if (HasViewer)
        {
            Interface.Draw();
        }
        Input.EndFrame();
    }

    private void PhysicsStep()
    {
        StartNewComponents();
        if (HasViewer)
        {
            Graphics.RememberPlaces();
        }
        physicsSteps.Run(static step => step.PhysicsStep());
        Sequences.Run(Segment.Physics, Clock.PhysicsStepLength);
        EngineSequences.Run(Segment.Physics, Clock.PhysicsStepLength);
        Physics.Step(Clock.PhysicsStepLength);
    }

    /// <summary>Components take their first step before the first frame or physics step that they are part of.</summary>
    private void StartNewComponents()
    {
        while (awaitingStart.TryDequeue(out var component))
        {
            component.StartIfDue();
        }
    }

    internal void Register(Component component)
    {
        frameSteps.Add(component);
        physicsSteps.Add(component);
        afterFrameSteps.Add(component);
    }

    internal void Unregister(Component component)
    {
        frameSteps.Remove(component);
        physicsSteps.Remove(component);
        afterFrameSteps.Remove(component);
    }

    internal void QueueStart(Component component) => awaitingStart.Enqueue(component);

    public void Dispose()
    {
        using (Enter())
        {
            Scenes.DestroyAll();
            Preferences.Flush();
        }
    }
}
