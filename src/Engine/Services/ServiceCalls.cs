using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Services;

/// <summary>
/// Wraps calls to the service layer. Failures are logged rather than thrown, and every result is handled on the game's
/// thread. Create it on that thread.
/// </summary>
/// <param name="owner">Prefixes the log lines.</param>
public sealed class ServiceCalls(World world, string owner)
{
    private readonly MainThreadDispatcher.IDispatcher queue = MainThreadDispatcher.Instance;

    public void Log(string message) => world.Log.Information("[{Owner:l}] {Message:l}", owner, message);

    /// <returns>False if the call failed.</returns>
    public bool Try(Action call) => Try(
        () =>
        {
            call();
            return true;
        },
        otherwise: false);

    public T Try<T>(Func<T> call, T otherwise)
    {
        try
        {
            return call();
        }
        catch (Exception failure)
        {
            world.Log.Warning(failure, "[{Owner:l}] A service call failed", owner);
            return otherwise;
        }
    }

    /// <summary>Runs an action on the game's thread: at once if called there, otherwise through the main-thread queue.</summary>
    public void Post(Action action)
    {
        if (world.IsCurrent)
        {
            action();
        }
        else
        {
            queue.QueueOnMainThread(action);
        }
    }

    /// <summary>Starts a task and hands it to <paramref name="ended"/> however it ends. A call that throws counts as a faulted task.</summary>
    public void Start(Func<Task> call, Action<Task> ended) => Start(call, Task.FromException, ended);

    /// <inheritdoc cref="Start(Func{Task}, Action{Task})"/>
    public void Start<T>(Func<Task<T>> call, Action<Task<T>> ended) => Start(call, Task.FromException<T>, ended);

    /// <summary>Why a task did not succeed; empty if it did.</summary>
    public static string ErrorOf(Task task) => task.IsCanceled ? "cancelled" : task.Exception?.GetBaseException().Message ?? "";

    private void Start<TTask>(Func<TTask> call, Func<Exception, TTask> faulted, Action<TTask> ended)
        where TTask : Task
    {
        TTask task;
        try
        {
            task = call();
        }
        catch (Exception failure)
        {
            task = faulted(failure);
        }
        if (task.IsCompleted)
        {
            ended(task);
            return;
        }
        // Always queue the callback: an exception thrown by game code inside a continuation would be swallowed.
        task.ContinueWith(
            _ => queue.QueueOnMainThread(() => ended(task)), CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }
}
