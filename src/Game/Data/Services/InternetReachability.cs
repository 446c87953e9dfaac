namespace Sulvaret.Game;

/// <summary>
/// Reports whether the player is online. The game needs no network, so the answer is always yes unless a test's world was started offline.
/// </summary>
public static class InternetReachability
{
    public enum Reachability
    {
        NotReachable,
        ReachableViaCarrierDataNetwork,
        ReachableViaLocalAreaNetwork,
    }

    public static Reachability reachability =>
        World.Current.IsConnected ? Reachability.ReachableViaLocalAreaNetwork : Reachability.NotReachable;
}
