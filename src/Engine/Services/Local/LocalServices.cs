using Serilog;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Engine.Services;

/// <summary>The services that the game ships with. They use the player's data folder and never open a connection.</summary>
public sealed class LocalServices(IFileStore storage, TimeProvider calendar, ILogger log) : IServiceLayer
{
    public IConsentService Consent { get; } = new LocalConsent();

    public IAdService Ads { get; } = new LocalAds();

    public IRemoteValues RemoteValues { get; } = new LocalRemoteValues(storage, log);

    public IAnalytics Analytics { get; } = new LocalAnalytics(storage, calendar, log);

    public IMessaging Messaging { get; } = new LocalMessaging();

    public Task<DependencyStatus> CheckDependencies() =>
        Task.FromResult(storage.CanWrite() ? DependencyStatus.Available : DependencyStatus.Unavailable);
}
