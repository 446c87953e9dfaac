using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// The root of everything drawn over a match: it knows the panels for the other screens and answers the head-up
/// display's own buttons and the back key.
/// </summary>
public sealed partial class UIInGameHUD : Component, IBackReceiver, IFrameStep
{
    private const float DelayOfPause = 0.1f;
    private const string PauseTag = "Pause";

    [Child("InGameScreens")]
    public SceneObject m_InGameScreens = null!;

    [Child("InGameScreens/Panel_Main")]
    public SceneObject m_MainPanelHUD = null!;

    [Child("InGameScreens/Panel_Main/TimingMeter")]
    public SceneObject m_TimingMeter = null!;

    [Child("InGameScreens/Panel_Main/Button_Pause")]
    public Button m_PauseButton = null!;

    [Child("InGameScreens/Panel_Main/SixBar")]
    public SceneObject m_SixDistanceBar = null!;

    [Child("InGameScreens/Panel_Pause_Ingame")]
    public SceneObject m_PanelPause = null!;

    [Child("InGameScreens/Panel_Exit")]
    public SceneObject m_PanelExit = null!;

    [Child("InGameScreens/Panel_Restart")]
    public SceneObject m_PanelRestart = null!;

    [Child("InGameScreens/Panel_AutoPlay")]
    public SceneObject m_PanelAutoplay = null!;

    [Child("InGameScreens/Panel_Settings")]
    public SceneObject m_PanelSettings = null!;

    [Child("InGameScreens/FieldingArrangementPanel")]
    public SceneObject m_FieldingPanel = null!;

    [Child("InGameScreens/InGameMenuScreens/ScoreCard")]
    public SceneObject m_ScoreCard = null!;

    [Child("InGameScreens/Scorebar")]
    private readonly UIScoreBar scoreBar = null!;

    [Child("InGameScreens/FieldingArrangement")]
    private readonly FieldingArrangement fieldMap = null!;

    [Child("InGameScreens/InGameMenuScreens/ScoreCard")]
    private readonly UIScoreCard scoreCard = null!;

    [Child("InGameScreens/InningsSummary")]
    private readonly UIInningsSummary inningsSummary = null!;

    [Child("InGameScreens/BatsmanSelection")]
    private readonly UIBatsmanSelection batsmanSelection = null!;

    [Child("InGameScreens/BowlerSelection")]
    private readonly UIBowlerSelection bowlerSelection = null!;

    [Child("InGameScreens/TossPanel")]
    private readonly TossDecisionUI toss = null!;

    [Child("InGameScreens/Panel_Main/SixBar/TextDistance")]
    private readonly Text m_SixDistance = null!;

    [Child("InGameScreens/Panel_Main/ReplaySkip")]
    private readonly Button m_ButtonSkipReplay = null!;

    [Child("InGameScreens/Panel_Main/ReplayImage")]
    private readonly SceneObject m_ReplayImage = null!;

    /// <summary>Makes the display with all match screens, and gives the match its references to them.</summary>
    public static UIInGameHUD Build(GamePlayController match)
    {
        var display = Layouts.Build("Hud", match.Object).RequireComponent<UIInGameHUD>();
        match.m_UIInGameHUD = display;
        match.m_UIScoreBar = display.scoreBar;
        match.fieldingArrangement = display.fieldMap;
        match.m_UIScoreCard = display.scoreCard;
        match.m_UIEndOfInnings = display.inningsSummary;
        match.m_BatsmanSelectionScreen = display.batsmanSelection;
        match.m_BowlerSelectionScreen = display.bowlerSelection;
        match.tossDecisionUI = display.toss;
        return display;
    }

    protected override void OnCreated()
    {
        m_PauseButton.Clicked += OnPause;
        m_PauseButton.Interactable = false;
        m_ButtonSkipReplay.Clicked += skipReplay;
        m_SixDistanceBar.SetActive(false);
        enableReplaySkipButton(false);
    }

    public void setPauseButtonEnabled(bool value)
    {
        m_PauseButton.Interactable = value;
        if (value)
        {
            m_MainPanelHUD.SetActive(true);
        }
        GameManager.Instance.IsShowPauseScreen = value;
    }

    /// <summary>While a ball is on its way the button is dim but stays: the strip is not whole without it.</summary>
    void IFrameStep.FrameStep() => m_PauseButton.Object.SetActive(m_PauseButton.Interactable || scoreBar.Object.IsActiveSelf);

    public void OnPause()
    {
        World.Sequences.Stop(PauseTag);
        SoundManager.Instance.PlaySoundWithFileName("click");
        if (GameManager.Instance.IsNets)
        {
            World.Scenes.Find<UINetsSetting>()?.Pause();
            return;
        }
        m_PanelPause.SetActive(true);
        GameManager.Instance.IsShowPauseScreen = false;
        var match = GamePlayController.Instance;
        match.SetGamePaused(true);
        SoundManager.Instance.PauseGameSound();
        match.DeactivateAllCameras();
        match.m_ReplayCameraController.ActivateCamera(Defines.ReplayCameraType.BowlingViewWithAnim);
    }

    public void skipReplay() => GamePlayController.Instance.Flow.Report(Ending.ReplaySkipped);

    public void enableReplaySkipButton(bool enable)
    {
        m_ButtonSkipReplay.Object.SetActive(enable);
        m_ReplayImage.SetActive(enable);
    }

    /// <summary>Nothing covers the view of the play.</summary>
    public bool IsShowPauseScreen() => !m_PanelPause.IsActiveSelf && !IsHidePauseScreen();

    /// <summary>A panel other than the pause menu's own shows.</summary>
    public bool IsHidePauseScreen() =>
        m_PanelExit.IsActiveSelf || m_PanelRestart.IsActiveSelf || m_PanelAutoplay.IsActiveSelf
        || m_PanelSettings.IsActiveSelf || m_FieldingPanel.IsActiveSelf || m_ScoreCard.IsActiveSelf;

    bool IBackReceiver.OnBackKey()
    {
        var session = GameManager.Instance;
        var isReplay = ReplayManager.Instance.isReplay;
        if (!session.IsNets && IsShowPauseScreen() && !session.IsShowCutScene && !isReplay)
        {
            if (!session.IsShowPauseScreen || TossDecisionUI.isTossInProgress)
            {
                session.showToastOnUiThread("YOU CAN'T PAUSE AT THIS STAGE.");
            }
            else
            {
                // A second press meanwhile must not pause again when the match goes on.
                World.Sequences.Stop(PauseTag);
                World.Sequences.After(DelayOfPause, OnPause, PauseTag);
            }
        }
        if (session.IsShowCutScene || isReplay)
        {
            session.showToastOnUiThread("YOU CAN'T GO BACK AT THIS STAGE.");
        }
        return true;
    }
}
