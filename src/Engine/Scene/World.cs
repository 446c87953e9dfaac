using System.Runtime.CompilerServices;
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
/// One running game: its scene, clocks, physics, randomness and storage. A process can run several, one per thread;
/// <see cref="Current"/> is the calling thread's.
/// </summary>
/// <remarks>
/// Coordinates are left-handed: y is up, +x is to the right when looking along +z, and a yaw of +90 turns +z into +x.
/// Only the renderer converts handedness.
/// </remarks>
public sealed class World : IDisposable
{
    [ThreadStatic]
    private static World? current;

    private readonly StepList<IFrameStep> frameSteps = new(static member => member.FrameStep);
    private readonly StepList<IPhysicsStep> physicsSteps = new(static member => member.PhysicsStep);
    private readonly StepList<IAfterFrameStep> afterFrameSteps = new(static member => member.AfterFrameStep);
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
    public static World Current
    {
        // Read thousands of times a frame; the throw stays out of line so that this can be inlined.
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => current ?? ThrowNoWorld();
    }

    /// <summary>True if this world runs on the calling thread.</summary>
    public bool IsCurrent => current == this;

    public ILogger Log { get; }

    /// <summary>True if the world is being drawn. Otherwise components skip all purely visual work.</summary>
    public bool HasViewer { get; }

    /// <summary>Paints textures; null unless there is a window or a screenshot to paint them for.</summary>
    public IPainter? Painter { get; }

    public bool FailsFast { get; }

    /// <inheritdoc cref="WorldOptions.IsLive"/>
    public bool IsLive { get; }

    public IHostServices Host { get; }

    public IServiceLayer Services { get; }

    public bool IsConnected { get; }

    /// <summary>The date and time of day. Gameplay uses <see cref="Clock"/> instead.</summary>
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

    /// <summary>The desired frames per second. A window uses the nearest rate that its display can show evenly.</summary>
    public int TargetFrameRate { get; set; } = 60;

    public UserInterface Interface { get; }

    public GraphicsScene Graphics { get; }

    public AudioMixer Audio { get; }

    public SceneLoader Scenes { get; }

    /// <summary>The game's timed sequences, all of which may be stopped when a delivery is reset.</summary>
    public Scheduler Sequences { get; }

    /// <summary>Sequences that must survive such a reset: scene loading, interface animation and file writes.</summary>
    public Scheduler EngineSequences { get; }

    /// <summary>Set when the player quits, so that the host shuts the game down.</summary>
    public bool IsEnding { get; set; }

    internal TimerList Timers { get; }

    internal WorldSlots Slots { get; } = new();

    /// <summary>Makes this the thread's current world until the result is disposed.</summary>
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

        frameSteps.Run();
        Sequences.Run(Segment.Frame, Clock.FrameTime);
        EngineSequences.Run(Segment.Frame, Clock.FrameTime);
        Timers.Advance(Clock.FrameTime);

        while (Clock.TakePhysicsStep())
        {
            PhysicsStep();
        }

        // If this frame had no physics step, components created during it have not started yet.
        StartNewComponents();
        afterFrameSteps.Run();
        Sequences.Run(Segment.AfterFrame, Clock.FrameTime);
        EngineSequences.Run(Segment.AfterFrame, Clock.FrameTime);
        Graphics.EndFrame();
        if (HasViewer)
        {
            Interface.Draw();
        }
        Input.EndFrame(realSeconds);
    }

    private static World ThrowNoWorld() =>
        throw new InvalidOperationException("No world is running on this thread: wrap the call in World.Enter().");

    private void PhysicsStep()
    {
        StartNewComponents();
        if (HasViewer)
        {
            Graphics.RememberPlaces();
        }
        physicsSteps.Run();
        Sequences.Run(Segment.Physics, Clock.PhysicsStepLength);
        EngineSequences.Run(Segment.Physics, Clock.PhysicsStepLength);
        Physics.Step(Clock.PhysicsStepLength);
    }

    /// <summary>Starts new components before their first frame or physics step.</summary>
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
