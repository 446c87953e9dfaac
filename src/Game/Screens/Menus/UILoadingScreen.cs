using System.Globalization;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The loading screen. It ignores the back key.</summary>
public sealed class UILoadingScreen : Component
{
    // Loading proper ends at 0.9; the rest is scene activation.
    private const float FullProgress = 0.9f;

    [Child("Screen/Foot/Bar")]
    private readonly Slider m_LoadingSlider = null!;

    [Child("Screen/Sides")]
    private readonly SceneObject sides = null!;

    [Child("Screen/Foot/Place")]
    private readonly Text place = null!;

    [Child("Screen/Foot/TextPercentage")]
    private readonly Text m_TextPercentage = null!;

    public float Progress => m_LoadingSlider.Value;

    public string Message => m_TextPercentage.Value;

    protected override void OnCreated()
    {
        m_LoadingSlider.Maximum = FullProgress;
        Object.AddComponent(new BannerSlot(AdsManager.BannerAdsPosition.BannerAd_Loading));
    }

    public void SetActiveLoadingScreen() => World.Interface.Screens.Open("Loading");

    public void SetProgressionOfLoading(float value, string message)
    {
        m_LoadingSlider.Value = value;
        m_TextPercentage.Value = message;
    }

    public void SetProgressionForGamePlayScene(float value)
    {
        m_LoadingSlider.Value = value;
        var percentage = value / FullProgress * 100;
        if (percentage <= 100)
        {
            m_TextPercentage.Value = percentage.ToString("F0", CultureInfo.InvariantCulture) + "%";
        }
    }

    /// <summary>Shows the two teams and the venue.</summary>
    public void ShowMatch(TeamInfo team, TeamInfo opponent, Venue venue)
    {
        sides.SetActive(true);
        place.Value = venue.Caption;
        var (color, otherColor) = Badge.ColorsOf(team, opponent);
        Show("Left", team, color);
        Show("Right", opponent, otherColor);

        void Show(string name, TeamInfo side, Color field)
        {
            var half = sides.FindChild(name)!;
            half.RequireComponent<Image>().Color = field;
            half.RequireComponent<BadgeFigure>("Charge").Show(Badge.Of(side), field);
            half.RequireComponent<TeamBadge>("Badge").Show(side);
            half.RequireComponent<Text>("Name").Value = side.m_DisplayName;
        }
    }

    public void ResetLoading()
    {
        SetProgressionOfLoading(0, "");
        World.Interface.Screens.Close(this);
    }

    /// <summary>Destroys the screen when loading ends; the next load creates a new one.</summary>
    public void Remove() => Object.Destroy();
}
