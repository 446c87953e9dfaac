namespace Sulvaret.Engine.Services;

public interface IAdService
{
    /// <returns>Each source of ads by name, and whether it is ready.</returns>
    Task<IReadOnlyDictionary<string, bool>> Start();

    /// <returns>Null if no ad is on offer.</returns>
    Task<IRewardedAd?> LoadRewarded(AdRequest request);

    /// <inheritdoc cref="LoadRewarded"/>
    Task<IAd?> LoadInterstitial(AdRequest request);

    /// <summary>Asks for ads on the surfaces of the scene that has just been loaded.</summary>
    Task ServeSurfaces();
}
