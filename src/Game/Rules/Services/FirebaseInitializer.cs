using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

/// <summary>
/// Starts the services once their dependencies are available. The menu never waits for this, and without the services the game uses its
/// packaged values and its own video.
/// </summary>
public sealed class FirebaseInitializer : Manager<FirebaseInitializer>
{
    private ServiceCalls calls = null!;

    /// <summary>The result of the second check.</summary>
    public DependencyStatus dependencyStatus { get; private set; }

    internal static DependencyStatus StatusOf(Task<DependencyStatus> check) => check.IsCompletedSuccessfully ? check.Result : DependencyStatus.Unavailable;

    protected override void OnCreated()
    {
        base.OnCreated();
        calls = new ServiceCalls(World, nameof(FirebaseInitializer));
        calls.Start(World.Services.CheckDependencies, check =>
        {
            calls.Log("Check Called");
            if (StatusOf(check) != DependencyStatus.Available)
            {
                World.Log.Error(check.Exception, "Could not resolve all Firebase dependencies: {Status}", StatusOf(check));
                return;
            }
            calls.Log("Dependency Available");
            Initialize();
        });
    }

    private void Initialize()
    {
        calls.Log("Init Called");
        AdsManager.Instance.Initialize();
        calls.Start(World.Services.CheckDependencies, check =>
        {
            dependencyStatus = StatusOf(check);
            if (dependencyStatus != DependencyStatus.Available)
            {
                return;
            }
            FirebaseRemoteConfigHandler.Instance.InitializeRemoteConfigAPI();
            // Don't record simulated matches.
            if (World.HasViewer)
            {
                FirebaseAnalyticsHandler.Instance.FirebaseInitializedHandler();
                AdsManager.Instance.UpdateGamePlayTime();
            }
            FirebaseMessagingHandler.Instance.FireabseInitializedHandler();
        });
    }
}
