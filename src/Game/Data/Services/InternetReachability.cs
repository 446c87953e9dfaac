namespace Sulvaret.Game;

/// <summary>
/// The one place that tells whether the player is connected. All that the game needs is in the game, so he always is,
/// unless a test's world was started without.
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
