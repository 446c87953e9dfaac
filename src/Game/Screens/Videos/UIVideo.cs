using System.Globalization;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.AdsManager;

namespace Sulvaret.Game;

/// <summary>
/// The game's own video: a flight round the ground after a match, and pictures of all the grounds elsewhere. Closes with true if
/// it was watched to the end.
/// </summary>
public sealed class UIVideo : Component, IScreen, IFrameStep
{
    private const float Length = 8;

    [Child("Grounds")]
    private readonly SceneObject grounds = null!;

    [Child("Foot/Ring")]
    private readonly Ring ring = null!;

    [Child("Foot/Seconds")]
    private readonly Text left = null!;

    [Child("Foot/Reward")]
    private readonly Text reward = null!;

    [Child("Match")]
    private readonly SceneObject match = null!;

    [Child("Match/Result")]
    private readonly Text result = null!;

    [Child("Match/Best")]
    private readonly Text best = null!;

    private float seconds;
    private int cuts;

    void IScreen.OnOpened(object? argument)
    {
        (seconds, cuts) = (0, 0);
        var video = (GameVideo)argument!;
        if (video.IsFallback)
        {
            InhouseInterstitialAd.Instance.ShowInhouseAd(Object);
        }
        else
        {
            InhouseInterstitialAd.Instance.HideInhouseAd();
        }
        reward.Value = video.Position switch
        {
            RewardedVideoAdsPosition.RV_AfterMatch_Reward_Doubler => "REWARD: DOUBLE COINS",
            RewardedVideoAdsPosition.RV_Quiz_Continue_Playing => "REWARD: AN EXTRA LIFE",
            RewardedVideoAdsPosition.RV_Auction_Wallet_Increase => $"REWARD: {AuctionPause.VideoReward} L FOR YOUR PURSE",
            _ => "",
        };
        var isAtGround = GamePlayController.Existing is not null;
        match.SetActive(isAtGround);
        grounds.SetActive(!isAtGround);
        if (isAtGround)
        {
            ShowGround(GamePlayController.Instance);
        }
        else
        {
            for (var i = 0; i < grounds.Transform.Children.Count; i++)
            {
                ShowPicture(TileOf(i + 1), i, isNight: i % 3 == 0);
            }
        }
    }

    void IFrameStep.FrameStep()
    {
        seconds += World.Clock.RealFrameTime;
        ring.Share = 1 - (seconds / Length);
        left.Value = MathF.Ceiling(Length - seconds).ToString(CultureInfo.InvariantCulture);
        if (seconds >= Length)
        {
            World.Interface.Screens.Close(this, true);
        }
        else if (grounds.IsActiveSelf && (int)seconds > cuts)
        {
            cuts = (int)seconds;
            // Every second one tile changes to a ground that is not on screen, the first few by night.
            ShowPicture(TileOf(cuts), cuts + 3, isNight: cuts < 5);
        }
    }

    /// <summary>Tiles change in the order in which they were filled, so no ground is on screen twice.</summary>
    private static int TileOf(int cut) => cut * 3 % 4;

    /// <summary>With every match camera off, the fly-round camera takes over.</summary>
    private void ShowGround(GamePlayController ground)
    {
        World.EngineSequences.Start(ground.m_ReplayCameraController.DeActivateAll());
        var star = PlayerOfTheMatch.Of(ground.m_MatchInfo);
        result.Value = MatchOutcome.Of(ground.m_MatchInfo).Text;
        best.Value = $"{star.Player.Name}   {star.Figures}".ToUpperInvariant();
    }

    private void ShowPicture(int index, int ground, bool isNight)
    {
        var (tile, venue) = (grounds.Transform.Children[index].Object, Venue.At(ground % Venue.All.Length));
        tile.RequireComponent<Image>("Picture").Picture = $"Interface/Grounds/{venue.Picture}-{(isNight ? "night" : "day")}";
        tile.RequireComponent<Text>("Caption/City").Value = venue.City;
    }
}
