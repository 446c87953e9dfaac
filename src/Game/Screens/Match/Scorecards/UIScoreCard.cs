using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The full scorecard, whose "Next" leads the match from one phase to the next.</summary>
public sealed partial class UIScoreCard : Component, IScreen, IBackReceiver, IFrameStep
{
    /// <summary>Real seconds after which play goes on by itself, unless the player leafs through the card.</summary>
    private const float LongestBreak = 4;

    /// <summary>The same when he may choose who comes in.</summary>
    private const float LongestChoice = 6;

    [Child("Content/NextMan")]
    private readonly Text nextMan = null!;

    [Child("Content/Btn_Other")]
    private readonly Button otherMan = null!;

    [Child("Content/Btn_Skip")]
    private readonly Button skip = null!;

    [Child("Content/Btn_Next")]
    private readonly Button m_NextBtn = null!;

    [Child("Content/Btn_Back")]
    private readonly Button m_BackBtn = null!;

    [Child("Content/Head/LeftArrowButton")]
    private readonly Button leftArrow = null!;

    [Child("Content/Head/RightArrowButton")]
    private readonly Button rightArrow = null!;

    [Child("Content/Head/BattingTab")]
    private readonly Button battingTab = null!;

    [Child("Content/Head/BowlingTab")]
    private readonly Button bowlingTab = null!;

    private ScoreCardEvent m_ScoreCardEvent = ScoreCardEvent.kNone;
    private bool isFresh;
    private double goesOnAt;

    private static GamePlayController Match => GamePlayController.Instance;

    private static GameManager Session => GameManager.Instance;

    protected override void OnCreated()
    {
        m_NextBtn.Clicked += () => LeadOn(Ending.CardRead);
        otherMan.Clicked += () => LeadOn(Ending.OtherBatsmanWanted);
        skip.Clicked += () =>
        {
            goesOnAt = double.PositiveInfinity;
            AutoPlay.Ask();
        };
        m_BackBtn.Clicked += OnBack;
        leftArrow.Clicked += () => Turn(-1);
        rightArrow.Clicked += () => Turn(1);
        battingTab.Clicked += () => Turn(-(mi_ActiveScoreCardIndex % 2));
        bowlingTab.Clicked += () => Turn(1 - (mi_ActiveScoreCardIndex % 2));
    }

    void IScreen.OnOpened(object? argument)
    {
        var eventId = (ScoreCardEvent)argument!;
        m_BackBtn.Object.SetActive(eventId == ScoreCardEvent.kInGameMenu);
        m_NextBtn.Object.SetActive(eventId != ScoreCardEvent.kInGameMenu);
        m_ScoreCardEvent = eventId;
        if (eventId == ScoreCardEvent.kOverComplete)
        {
            AdsManager.Instance.showIterstitial(AdsManager.InterstitialAdsPosition.Interstitial_AfterEveryOver);
        }
        Reset();
        isFresh = true;
        otherMan.Object.SetActive(
            eventId == ScoreCardEvent.kWicketFallen && Session.IsPlayerBatting && Match.m_MatchInfo.CurrentInnings.TeamWickets < Match.m_MatchInfo.WicketsOfInnings - 1);
        skip.Object.SetActive(eventId == ScoreCardEvent.kOverComplete && AutoPlay.HasStretches);
        goesOnAt = World.Clock.RealTime + eventId switch
        {
            ScoreCardEvent.kWicketFallen when otherMan.Object.IsActiveSelf => LongestChoice,
            ScoreCardEvent.kOverComplete or ScoreCardEvent.kWicketFallen => LongestBreak,
            _ => double.PositiveInfinity,
        };
    }

    /// <summary>Fills the card anew from the state of the match.</summary>
    public void Reset()
    {
        mi_ActiveScoreCardIndex = 0;
        ShowCard();
    }

    /// <summary>
    /// The batting side opens the card while the ball is still being scored: a frame later the bowler has his wicket too.
    /// </summary>
    void IFrameStep.FrameStep()
    {
        if (isFresh)
        {
            isFresh = false;
            ShowCard();
        }
        if (World.Clock.RealTime >= goesOnAt)
        {
            m_NextBtn.Click();
        }
    }

    bool IBackReceiver.OnBackKey()
    {
        (m_BackBtn.Object.IsActiveSelf ? m_BackBtn : m_NextBtn).Click();
        return true;
    }

    private void OnBack()
    {
        m_ScoreCardEvent = ScoreCardEvent.kNone;
        World.Interface.Screens.Close(this);
    }

    private void LeadOn(Ending ending)
    {
        World.Interface.Screens.Close(this);
        Match.Flow.Report(ending);
    }
}
