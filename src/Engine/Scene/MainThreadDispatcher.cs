namespace Sulvaret.Engine.Scene;

/// <summary>
/// A queue through which other threads pass work to the game. Read <see cref="Instance"/> on the game's thread before
/// starting the other thread, which has no current world to look it up in.
/// </summary>
public sealed class MainThreadDispatcher : Component
{
    private static readonly WorldLocal<IDispatcher> Registered = new();

    public interface IDispatcher
    {
        /// <summary>May be called from any thread.</summary>
        void QueueOnMainThread(Action action);

        /// <summary>Runs the oldest queued action. Called once per frame.</summary>
        void Tick();
    }

    public static IDispatcher Instance => Registered.Value ?? NullInstance.Shared;

    protected override void OnCreated()
    {
        // The first scene may be reloaded while work is still in progress, so keep any existing queue.
        Registered.GetOrCreate(static () => new Dispatcher());
        Object.KeepAcrossScenes();
    }

    private sealed class Dispatcher : IDispatcher
    {
        private readonly Queue<Action> actions = new(3);

        public void QueueOnMainThread(Action action)
        {
            lock (actions)
            {
                actions.Enqueue(action);
            }
        }

        public void Tick()
        {
            Action? next;
            lock (actions)
            {
                actions.TryDequeue(out next);
            }
            next?.Invoke();
        }
    }

    /// <summary>Drops actions queued before the first scene, when nothing would run them.</summary>
    private sealed class NullInstance : IDispatcher
    {
        public static readonly NullInstance Shared = new();

        public void QueueOnMainThread(Action action)
        {
        }

        public void Tick()
        {
        }
    }
}
