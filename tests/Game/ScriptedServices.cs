using Sulvaret.Engine.Services;

namespace Sulvaret.Game.Tests;

/// <summary>A service layer that gives the answers the local one never does: late, refused or broken.</summary>
internal sealed class ScriptedServices : IServiceLayer, IConsentService, IAdService, IRemoteValues, IAnalytics, IMessaging
{
    private IReadOnlyDictionary<string, string> defaults = new Dictionary<string, string>();
    private bool isActivated;

    public event Action<PushMessage>? MessageReceived;

    public event Action<string>? TokenReceived;

    /// <summary>Every call by name, in order.</summary>
    public List<string> Calls { get; } = [];

    /// <summary>Calls whose names start with this will throw.</summary>
    public string? Broken { get; set; }

    /// <summary>The answers to the first dependency checks. Later ones succeed.</summary>
    public Queue<Task<DependencyStatus>> Checks { get; init; } = [];

    public ConsentStatus Status { get; init; } = ConsentStatus.Obtained;

    public bool CanRequestAds { get; init; } = true;

    /// <summary>Rewarded ads stay in <see cref="Loading"/> until the test completes them.</summary>
    public bool IsSlow { get; init; }

    public List<TaskCompletionSource<IRewardedAd?>> Loading { get; } = [];

    public List<AdRequest> Requests { get; } = [];

    public List<Ad> Shown { get; } = [];

    public Task<FetchResult> Fetched { get; init; } = Task.FromResult(new FetchResult(FetchStatus.Succeeded));

    public Dictionary<string, string> Values { get; } = [];

    /// <summary>Analytics, each as its name and then "parameter=value".</summary>
    public List<string> Events { get; } = [];

    public bool IsFormAvailable => true;

    public bool RegistersOnStart { get; set; } = true;

    IConsentService IServiceLayer.Consent => this;

    IAdService IServiceLayer.Ads => this;

    IRemoteValues IServiceLayer.RemoteValues => this;

    IAnalytics IServiceLayer.Analytics => this;

    IMessaging IServiceLayer.Messaging => this;

    /// <summary>Runs an action on a thread that has no world, as a real service would.</summary>
    public static void FromAnotherThread(Action action)
    {
        Exception? failure = null;
        var thread = new Thread(() => failure = Xunit.Record.Exception(action));
        thread.Start();
        thread.Join();
        Assert.Null(failure);
    }

    public void Push(PushMessage message, string token)
    {
        MessageReceived?.Invoke(message);
        TokenReceived?.Invoke(token);
    }

    Task<DependencyStatus> IServiceLayer.CheckDependencies()
    {
        Note("Check");
        return Checks.TryDequeue(out var check) ? check : Task.FromResult(DependencyStatus.Available);
    }

    Task IConsentService.Update(bool isUnderAge) => Note("Consent");

    Task IConsentService.ShowFormIfRequired() => Note("Form");

    async Task<IReadOnlyDictionary<string, bool>> IAdService.Start()
    {
        await Note("StartAds");
        return new Dictionary<string, bool> { ["Scripted"] = true };
    }

    Task<IRewardedAd?> IAdService.LoadRewarded(AdRequest request)
    {
        Note("LoadRewarded");
        Requests.Add(request);
        if (!IsSlow)
        {
            return Task.FromResult<IRewardedAd?>(new Ad(this, request.UnitId));
        }
        Loading.Add(new TaskCompletionSource<IRewardedAd?>());
        return Loading[^1].Task;
    }

    Task<IAd?> IAdService.LoadInterstitial(AdRequest request)
    {
        Note("LoadInterstitial");
        return Task.FromResult<IAd?>(new Ad(this, request.UnitId));
    }

    /// <summary>Never answers.</summary>
    Task IAdService.ServeSurfaces()
    {
        Note("Surfaces");
        return new TaskCompletionSource().Task;
    }

    void IRemoteValues.SetDefaults(IReadOnlyDictionary<string, string> values)
    {
        Note("Defaults");
        defaults = values;
    }

    Task<FetchResult> IRemoteValues.Fetch()
    {
        Note("Fetch");
        return Fetched;
    }

    void IRemoteValues.Activate()
    {
        Note("Activate");
        isActivated = true;
    }

    string? IRemoteValues.Get(string key)
    {
        ThrowIfBroken("Get " + key);
        return (isActivated ? Values.GetValueOrDefault(key) : null) ?? defaults.GetValueOrDefault(key);
    }

    void IAnalytics.EnableCollection() => Note("Collect");

    void IAnalytics.SetUserId(string id) => Record("Id " + id);

    void IAnalytics.SetUserProperty(string name, string value) => Record("Property", (name, value));

    public void Record(string name, params (string Name, object Value)[] parameters)
    {
        ThrowIfBroken("Record");
        Events.Add(name + string.Concat(parameters.Select(static parameter => $" {parameter.Name}={parameter.Value}")));
    }

    void IAnalytics.Flush() => ThrowIfBroken("Flush");

    Task IMessaging.Subscribe(string topic) => Note(topic);

    Task IMessaging.RequestPermission() => Note("Permission");

    private Task Note(string call)
    {
        Calls.Add(call);
        ThrowIfBroken(call);
        return Task.CompletedTask;
    }

    private void ThrowIfBroken(string call)
    {
        if (Broken is not null && call.StartsWith(Broken, StringComparison.Ordinal))
        {
            throw new InvalidOperationException(call + " is broken");
        }
    }

    /// <summary>An ad with a video of its own. The test plays its part through <see cref="Listener"/>.</summary>
    public sealed class Ad(ScriptedServices services, string unitId) : IRewardedAd
    {
        public string UnitId => unitId;

        public IRewardedAdListener Listener { get; private set; } = null!;

        public bool IsDisposed { get; private set; }

        public bool CanShow => Listener is null && !IsDisposed;

        public void Show(IRewardedAdListener listener, IVideoPlayer player)
        {
            services.Note("Show");
            Listener = listener;
            services.Shown.Add(this);
        }

        public void Dispose() => IsDisposed = true;
    }
}
