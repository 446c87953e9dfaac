using System.Globalization;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The bar that shows while a scene loads. It refuses the back key; the load goes on.</summary>
public sealed class UILoadingScreen : Component, IFrameStep
{
    // A scene counts as loaded at nine tenths; the rest is its switching on.
    private const float FullProgress = 0.9f;

    private Slider? m_LoadingSlider;
    private Text? m_TextPercentage;

    public float Progress { get; private set; }

    public string Message { get; private set; } = "";

    protected override void OnCreated()
    {
        Object.KeepAcrossScenes();
        m_LoadingSlider = Object.GetComponentBelow<Slider>();
        m_TextPercentage = Object.GetComponentBelow<Text>();
        if (m_LoadingSlider is not null)
        {
            m_LoadingSlider.Maximum = FullProgress;
        }
    }

    public void SetActiveLoadingScreen() => Object.SetActive(true);

    public void SetProgressionOfLoading(float value, string message) => Show(value, message);

    public void SetProgressionForGamePlayScene(float value)
    {
        var percentage = value / FullProgress * 100;
        Show(value, percentage <= 100 ? percentage.ToString("F0", CultureInfo.InvariantCulture) + " %" : Message);
    }

    public void ResetLoading()
    {
        Show(0, "");
        Object.SetActive(false);
    }

    void IFrameStep.FrameStep()
    {
        if (World.Input.TakeRelease(Key.Escape))
        {
            GameManager.Instance.showToastOnUiThread("YOU CAN'T GO BACK AT THIS STAGE.");
        }
    }

    private void Show(float value, string message)
    {
        Progress = value;
        Message = message;
        if (m_LoadingSlider is not null)
        {
            m_LoadingSlider.Value = value;
        }
        if (m_TextPercentage is not null)
        {
            m_TextPercentage.Value = message;
        }
    }
}
