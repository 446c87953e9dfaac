using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The pause menu: go on, look at the scorecard, play the innings again, or leave with the match saved.</summary>
public sealed class UIPauseScreen : Component, IBackReceiver
{
    [Child("Body/ButtonLayout/Button_Resume")]
    private readonly Button m_ResumeButton = null!;

    [Child("Body/ButtonLayout/Button_ScoreCard")]
    private readonly Button m_ScoreCardButton = null!;

    [Child("Body/ButtonLayout/Button_AutoPlay")]
    private readonly Button m_AutoPlayButton = null!;

    [Child("Body/ButtonLayout/Button_Settings")]
    private readonly Button m_SettingsButton = null!;

    [Child("Body/ButtonLayout/Button_Restart")]
    private readonly Button m_RestartButton = null!;

    [Child("Body/ButtonLayout/Button_Exit")]
    private readonly Button m_ExitButton = null!;

    [Child("Body/Card/Innings")]
    private readonly SideCard innings = null!;

    private static GameManager Session => GameManager.Instance;

    private static GamePlayController Match => GamePlayController.Instance;

    protected override void OnCreated()
    {
        m_ResumeButton.Clicked += Resume;
        m_ScoreCardButton.Clicked += ShowScoreCard;
        m_AutoPlayButton.Clicked += () => Open(Match.m_UIInGameHUD.m_PanelAutoplay);
        m_SettingsButton.Clicked += () => Open(Match.m_UIInGameHUD.m_PanelSettings);
        m_RestartButton.Clicked += () => Ask(Match.m_UIInGameHUD.m_PanelRestart, Restart);
        m_ExitButton.Clicked += () => Ask(Match.m_UIInGameHUD.m_PanelExit, Leave);
        m_RestartButton.Object.SetActive(
            !Session.IsTestMatch && Session.GameMode != Defines.GameMode.SUPER_OVER);
    }

    protected override void OnEnabled()
    {
        if (Match.m_MatchInfo is { } info)
        {
            var sheet = new InningsSheet(info, info.currentInningsIndex);
            innings.Show(sheet, Badge.Of(sheet.BattingTeam).Field, isPlayed: true);
        }
    }

    bool IBackReceiver.OnBackKey()
    {
        Resume();
        return true;
    }

    private void Resume()
    {
        Click();
        Object.SetActive(false);
        Match.SetGamePaused(false);
        SoundManager.Instance.ResumeGameSound();
        Session.IsShowPauseScreen = true;
        Match.setStartCamera();
        Match.ActivateCoreGameComponents();
    }

    private void ShowScoreCard()
    {
        Click();
        Object.SetActive(false);
        Match.ShowScoreCard(UIScoreCard.ScoreCardEvent.kInGameMenu);
    }

    private static void Open(SceneObject panel)
    {
        Click();
        panel.SetActive(true);
    }

    private static void Ask(SceneObject panel, Action onYes)
    {
        Click();
        panel.RequireComponent<QuestionPanel>().Ask(onYes);
    }

    private void Restart()
    {
        World.Sequences.Start(Match.RestartMatch(() => Object.SetActive(false)));
        CommentaryManager.Instance.StopSound();
    }

    private void Leave()
    {
        if (!Session.IsNets)
        {
            Match.m_BatsmanController.SaveStatsToInGameDataPrefs();
        }
        CommentaryManager.Instance.StopSound();
        SoundManager.Instance.StopAllSound();
        Session.SetTimeScale(1);
        ReplayManager.DestroyInstance();
        Session.LeaveMatch();
    }

    private static void Click() => SoundManager.Instance.PlaySoundWithFileName("click");
}
