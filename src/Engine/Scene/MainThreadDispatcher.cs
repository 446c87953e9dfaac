namespace Sulvaret.Engine.Scene;

/// <summary>
/// The queue by which other threads hand work to the game. Take <see cref="Instance"/> on the game's thread before the
/// other thread starts; that thread has no running world to look it up in.
/// </summary>
public sealed class MainThreadDispatcher : Component
{
    private static readonly WorldLocal<IDispatcher> Registered = new();

    public interface IDispatcher
    {
        /// <summary>May be called from any thread.</summary>
        void QueueOnMainThread(Action action);

        /// <summary>Runs the oldest waiting action: one a frame, in the order queued.</summary>
        void Tick();
    }

    public static IDispatcher Instance => Registered.Value ?? NullInstance.Shared;

    protected override void OnCreated()
    {
        // The first scene may be loaded again while work is under way, which must still arrive.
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

    /// <summary>Before the first scene nobody would run an action: it is dropped.</summary>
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
