using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The overlay while a requested video is still loading. Closing it cancels the request and costs nothing.</summary>
public sealed class AdLoadingHandler : Component, IFrameStep, IBackReceiver
{
    internal const string Screen = "AdLoading";

    /// <summary>Real seconds before the overlay can be closed.</summary>
    private const float closeButtonTimer = 3;

    [Child("Panel/Close")]
    private readonly Button closeGo = null!;

    private float timer;

    /// <summary>The player has closed the overlay.</summary>
    public event Action? OnAdLoadingClosed;

    public static AdLoadingHandler Instance => World.Current.Interface.Screens.Get<AdLoadingHandler>(Screen);

    public void SetActive(bool active_)
    {
        if (!active_)
        {
            World.Interface.Screens.Close(this);
            return;
        }
        AdsManager.Instance.wasAdRequestCancelled = false;
        timer = closeButtonTimer;
        closeGo.Object.SetActive(false);
        World.Interface.Screens.Open(Screen);
        InhouseInterstitialAd.Instance.ShowInhouseAd(Object);
    }

    public void OnCloseButtonClicked()
    {
        AdsManager.Instance.wasAdRequestCancelled = true;
        OnAdLoadingClosed?.Invoke();
        SetActive(false);
    }

    void IFrameStep.FrameStep()
    {
        timer -= World.Clock.RealFrameTime;
        if (timer <= 0 && !closeGo.Object.IsActiveSelf)
        {
            ActivateClose();
        }
    }

    bool IBackReceiver.OnBackKey()
    {
        if (closeGo.Object.IsActiveSelf)
        {
            closeGo.Click();
        }
        return true;
    }

    protected override void OnCreated() => closeGo.Clicked += OnCloseButtonClicked;

    private void ActivateClose()
    {
        closeGo.Object.SetActive(true);
        World.Interface.Focus = closeGo;
    }
}
