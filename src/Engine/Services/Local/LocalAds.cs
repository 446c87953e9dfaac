namespace Sulvaret.Engine.Services;

/// <summary>The only ad is the game's own video, which is always ready and which nobody pays for.</summary>
internal sealed class LocalAds : IAdService
{
    public Task<IReadOnlyDictionary<string, bool>> Start() =>
        Task.FromResult<IReadOnlyDictionary<string, bool>>(new Dictionary<string, bool> { ["Local"] = true });

    public Task<IRewardedAd?> LoadRewarded(AdRequest request) => Task.FromResult<IRewardedAd?>(new OwnVideo());

    public Task<IAd?> LoadInterstitial(AdRequest request) => Task.FromResult<IAd?>(null);

    public Task ServeSurfaces() => Task.CompletedTask;

    private sealed class OwnVideo : IRewardedAd
    {
        public bool CanShow { get; private set; } = true;

        public void Show(IRewardedAdListener listener, IVideoPlayer player)
        {
            CanShow = false;
            listener.OnOpened();
            player.Play(isWatched =>
            {
                if (isWatched)
                {
                    listener.OnRewarded("video", 1);
                }
                listener.OnClosed();
            });
        }

        public void Dispose() => CanShow = false;
    }
}
