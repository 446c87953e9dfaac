using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

/// <summary>One showing of the game's own video. It is the argument of the screen "Video".</summary>
/// <param name="IsFallback">True if it replaces an ad that the service couldn't supply.</param>
internal sealed record GameVideo(AdsManager.RewardedVideoAdsPosition Position, bool IsFallback) : IVideoPlayer
{
    public const string Screen = "Video";

    public void Play(Action<bool> ended)
    {
        var world = World.Current;
        var hasEnded = false;
        world.Interface.Screens.Open(Screen, this, result => End(result is true));
        world.EngineSequences.Start(EndWithScene());

        // A screen that is destroyed with its scene reports no result.
        IEnumerator<Wait> EndWithScene()
        {
            yield return Wait.Until(() => hasEnded || !world.Interface.Screens.IsOpen(Screen));
            End(isWatched: false);
        }

        void End(bool isWatched)
        {
            if (!hasEnded)
            {
                hasEnded = true;
                ended(isWatched);
            }
        }
    }
}
