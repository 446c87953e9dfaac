using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Base class for statistics screens. Closing one returns to the pause menu, or resumes the match if it was shown between overs.</summary>
public abstract class StatisticsScreen : Component, IScreen, IFrameStep
{
    /// <summary>Real seconds until the match resumes by itself.</summary>
    private const float LongestBreak = 4;

    private readonly BreakTimer timer = new();

    [Child("Head/Tabs")]
    private readonly StatisticsTabs tabs = null!;

    [Child("Foot/Btn_Back")]
    private readonly Button back = null!;

    [Child("Foot/Btn_Skip")]
    private readonly Button skip = null!;

    [Child("Foot/Btn_Next")]
    private readonly Button next = null!;

    protected static MatchInfo Match => MatchInfo.Current!;

    protected static StatsManager Statistics => GameManager.Instance.statsManager;

    void IScreen.OnOpened(object? argument)
    {
        var isBreak = argument is UIScoreCard.ScoreCardEvent;
        tabs.Object.SetActive(!isBreak);
        back.Object.SetActive(!isBreak);
        next.Object.SetActive(isBreak);
        skip.Object.SetActive(isBreak && AutoPlay.HasStretches);
        World.Interface.Focus = isBreak ? next : tabs.Shown;
        timer.Start(isBreak ? LongestBreak : float.PositiveInfinity);
        Load();
    }

    void IFrameStep.FrameStep()
    {
        if (timer.IsOver(skip))
        {
            GoOn();
        }
    }

    protected override void OnCreated()
    {
        back.Clicked += () => World.Interface.Screens.Close(this);
        next.Clicked += GoOn;
        skip.Clicked += () =>
        {
            timer.Stop();
            AutoPlay.Ask();
        };
    }

    /// <summary>Fills the screen from the current state of the match.</summary>
    protected abstract void Load();

    private void GoOn()
    {
        AdsManager.Instance.showIterstitial(AdsManager.InterstitialAdsPosition.Interstitial_AfterEveryOver);
        World.Interface.Screens.Close(this);
        GamePlayController.Instance.Flow.Report(Ending.CardRead);
    }
}
