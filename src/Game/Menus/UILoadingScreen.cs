using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>What shows while a scene loads. It refuses the back key; the load goes on.</summary>
public sealed class UILoadingScreen : Component, IBackReceiver
{
    // A scene counts as loaded at nine tenths; the rest is its switching on.
    private const float FullProgress = 0.9f;

    [Child("Screen/Bar")]
    private readonly Slider m_LoadingSlider = null!;

    [Child("Screen/Match")]
    private readonly SceneObject match = null!;

    [Child("Screen/Match/TextPercentage")]
    private readonly Text m_TextPercentage = null!;

    public float Progress => m_LoadingSlider.Value;

    public string Message => m_TextPercentage.Value;

    protected override void OnCreated()
    {
        Object.KeepAcrossScenes();
        m_LoadingSlider.Maximum = FullProgress;
    }

    public void SetActiveLoadingScreen() => Object.SetActive(true);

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
            m_TextPercentage.Value = percentage.ToString("F0", CultureInfo.InvariantCulture) + " %";
        }
    }

    /// <summary>Names the ground that the player is on his way to.</summary>
    public void ShowGround(Venue venue)
    {
        match.SetActive(true);
        match.FindChild("City")!.RequireComponent<Text>().Value = venue.City;
        match.FindChild("Country")!.RequireComponent<Text>().Value = venue.Country;
    }

    public void ResetLoading()
    {
        SetProgressionOfLoading(0, "");
        Object.SetActive(false);
    }

    bool IBackReceiver.OnBackKey()
    {
        GameManager.Instance.showToastOnUiThread("YOU CAN'T GO BACK AT THIS STAGE.");
        return true;
    }
}
