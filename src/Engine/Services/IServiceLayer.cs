namespace Sulvaret.Engine.Services;

/// <summary>
/// Everything that a game would get from online services. Any call may throw, and tasks and events may complete on any thread,
/// so the game goes through <see cref="ServiceCalls"/>.
/// </summary>
public interface IServiceLayer
{
    IConsentService Consent { get; }

    IAdService Ads { get; }

    IRemoteValues RemoteValues { get; }

    IAnalytics Analytics { get; }

    IMessaging Messaging { get; }

    /// <summary>Finds out whether the services can run on this machine.</summary>
    Task<DependencyStatus> CheckDependencies();
}
