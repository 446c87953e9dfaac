using System.Globalization;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.AdsManager;

namespace Sulvaret.Game;

/// <summary>
/// A short film of the game: after a match round its ground, elsewhere the pictures of all grounds. It closes with "true" when
/// it has been seen to its end.
/// </summary>
public sealed class UIFilm : Component, IScreen, IFrameStep
{
    private const float Length = 8;

    [Child("Grounds")]
    private readonly SceneObject grounds = null!;

    [Child("Foot/Ring")]
    private readonly Ring ring = null!;

    [Child("Foot/Seconds")]
    private readonly Text left = null!;

    [Child("Foot/Brings")]
    private readonly Text brings = null!;

    [Child("Match")]
    private readonly SceneObject match = null!;

    [Child("Match/Result")]
    private readonly Text result = null!;

    [Child("Match/Best")]
    private readonly Text best = null!;

    [Child("Foot/Button_Leave")]
    private readonly Button leave = null!;

    private float seconds;
    private int cuts;

    void IScreen.OnOpened(object? argument)
    {
        (seconds, cuts) = (0, 0);
        leave.Interactable = false;
        brings.Value = argument switch
        {
            RewardedVideoAdsPosition.RV_AfterMatch_Reward_Doubler => "YOUR COINS, TWICE",
            RewardedVideoAdsPosition.RV_Quiz_Continue_Playing => "ONE MORE LIFE",
            RewardedVideoAdsPosition.RV_Auction_Wallet_Increase => $"{AuctionPause.WorthOfFilm} L FOR YOUR PURSE",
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
                ShowPicture(i, i, isNight: i % 3 == 0);
            }
        }
    }

    void IFrameStep.FrameStep()
    {
        seconds += World.Clock.RealFrameTime;
        // Whoever has pressed twice to see it does not mean this. The back key works at once.
        leave.Interactable = seconds > 1;
        ring.Share = 1 - (seconds / Length);
        left.Value = MathF.Ceiling(Length - seconds).ToString(CultureInfo.InvariantCulture);
        if (seconds >= Length)
        {
            World.Interface.Screens.Close(this, true);
        }
        else if (grounds.IsActiveSelf && (int)seconds > cuts)
        {
            cuts = (int)seconds;
            // One picture a second makes way for a ground that is not to be seen, at first by night.
            ShowPicture(cuts * 3 % 4, cuts + 3, isNight: cuts < 5);
        }
    }

    /// <summary>Where no other camera is on, one flies round the ground.</summary>
    private void ShowGround(GamePlayController ground)
    {
        World.EngineSequences.Start(ground.m_ReplayCameraController.DeActivateAll());
        var man = PlayerOfTheMatch.Of(ground.m_MatchInfo);
        result.Value = MatchOutcome.Of(ground.m_MatchInfo).Text;
        best.Value = $"{man.Player.Name}   {man.Figures}".ToUpperInvariant();
    }

    private void ShowPicture(int place, int ground, bool isNight)
    {
        var (tile, venue) = (grounds.Transform.Children[place].Object, Venue.At(ground % Venue.All.Length));
        tile.RequireComponent<Image>("Picture").Picture = $"Interface/Grounds/{venue.Picture}-{(isNight ? "night" : "day")}";
        tile.RequireComponent<Text>("Caption/City").Value = venue.City;
    }
}
