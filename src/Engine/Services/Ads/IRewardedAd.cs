namespace Sulvaret.Engine.Services;

/// <summary>A video that earns the player something if it is watched to the end.</summary>
public interface IRewardedAd : IAd
{
    /// <param name="player">Used if the ad has no video of its own.</param>
    void Show(IRewardedAdListener listener, IVideoPlayer player);
}
