using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

/// <summary>Ads on the hoardings, which a remote value switches on. The painted hoardings stay unless the service replaces them.</summary>
internal static class ReneVerseAds
{
    /// <summary>Returns at once: a match never waits for an ad.</summary>
    public static void RequestIfActivated(World world)
    {
        if (!FirebaseRemoteConfigHandler.Instance.ReneverseActivated())
        {
            return;
        }
        var calls = new ServiceCalls(world, nameof(ReneVerseAds));
        calls.Log("ReneVerseAds ==> Active");
        calls.Start(world.Services.Ads.ServeSurfaces, request =>
        {
            if (!request.IsCompletedSuccessfully)
            {
                calls.Log("The request failed: " + ServiceCalls.ErrorOf(request));
            }
        });
    }
}
