using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

/// <summary>
/// The only sender of analytics. It sends nothing before collection is enabled or while the player has the event log switched off,
/// and never a name.
/// </summary>
public sealed partial class FirebaseAnalyticsHandler : Manager<FirebaseAnalyticsHandler>
{
    private ServiceCalls calls = null!;

    public bool isInitialized { get; private set; }

    private IAnalytics Service => World.Services.Analytics;

    public void FirebaseInitializedHandler()
    {
        calls.Log("Enabling data collection.");
        isInitialized = calls.Try(Service.EnableCollection);
    }

    public void SetUserID(string UserId) => Send($"[SetUserID] {UserId}", () => Service.SetUserId(UserId));

    public void AnalyticsSetUserProperty(string name, string property) =>
        Send($"[AnalyticsSetUserProperty] name: {name} property: {property}", () => Service.SetUserProperty(name, property));

    /// <param name="value">A string or a number.</param>
    public void AnalyticsEvent(string name, string parameter, object value) =>
        Send($"[AnalyticsEvent] name: {name} parameter: {parameter} value: {value}", () => Service.Record(name, (parameter, value)));

    public void SetEventsOnLevelComplete(string eventName, int playerLevel)
    {
        var matches = World.Preferences.GetInt(LocalPlayers.OwnKey(FirebaseCustomEvent.RMS_NumOfMatches));
        AnalyticsEvent(eventName, FirebaseCustomEvent.Perameter_TotalMatches, matches);
        AnalyticsSetUserProperty(FirebaseCustomEvent.UP_Level, "Level" + playerLevel);
        AnalyticsEvent(FirebaseCustomEvent.EVENT_Level_Complete, FirebaseCustomEvent.Perameter_Leveldata, playerLevel);
    }

    /// <summary>Does not wait for <see cref="isInitialized"/>: the service decides what to do with an early payment.</summary>
    internal void RecordPaidImpression(PaidValue paid, string adUnitId)
    {
        if (Setting.EventLog.IsOn)
        {
            calls.Try(() => Service.Record(
                "paid_ad_impression",
                ("valuemicros", paid.Micros), ("currency", paid.Currency), ("precision", paid.Precision), ("adunitid", adUnitId), ("network", paid.Source)));
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        calls = new ServiceCalls(World, nameof(FirebaseAnalyticsHandler));
    }

    protected override void OnDestroyed() => calls.Try(Service.Flush);

    private void Send(string description, Action call)
    {
        if (isInitialized && Setting.EventLog.IsOn)
        {
            World.Log.Debug("{Description:l}", description);
            calls.Try(call);
        }
    }
}
