using System.Net.NetworkInformation;

namespace Sulvaret.Game;

/// <summary>Whether the computer has a network, as its system reports it; nothing is sent. No match depends on it.</summary>
public sealed class InternetReachability : Singleton<InternetReachability>
{
    private const float UPDATE_INTERVAL = 3;

    private static readonly WorldLocal<object> Last = new();

    public enum Reachability
    {
        NotReachable,
        ReachableViaCarrierDataNetwork,
        ReachableViaLocalAreaNetwork,
    }

    public static Reachability reachability => Last.Value is Reachability known ? known : Ask();

    protected override void OnEnabled() => CallLater(Refresh, 0, UPDATE_INTERVAL);

    protected override void OnDisabled() => CancelCalls(Refresh);

    private void Refresh() => Last.Value = Ask();

    private static Reachability Ask() =>
        NetworkInterface.GetIsNetworkAvailable() ? Reachability.ReachableViaLocalAreaNetwork : Reachability.NotReachable;
}
