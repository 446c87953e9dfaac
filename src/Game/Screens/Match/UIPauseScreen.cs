using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The pause menu: go on, look at the scorecard, play the innings again, or leave with the match saved.</summary>
public sealed class UIPauseScreen : Component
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
        var screens = World.Interface.Screens;
        m_ResumeButton.Clicked += () => screens.Close(this);
        m_ScoreCardButton.Clicked += () => screens.Open("ScoreCard", UIScoreCard.ScoreCardEvent.kInGameMenu);
        m_AutoPlayButton.Clicked += () => screens.Open("SkipAhead");
        m_SettingsButton.Clicked += () => screens.Open("Settings");
        m_RestartButton.Clicked += () => Ask("RESTART INNINGS", "DO YOU WANT TO START THIS INNINGS AGAIN?", Restart);
        m_ExitButton.Clicked += () => Ask("LEAVE MATCH", "THE MATCH IS SAVED AND CAN BE RESUMED.", Leave);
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

    private static void Ask(string title, string question, Action onYes) => DialogManager.Instance.ShowDialog(
        title, question, answer => Follow(answer, onYes), hasCloseButton: true, hideOnOptionSelected: true, "YES", "NO");

    private static void Follow(string answer, Action onYes)
    {
        if (answer == "YES")
        {
            onYes();
        }
    }

    private void Restart()
    {
        World.Sequences.Start(Match.RestartMatch(null));
        World.Interface.Screens.CloseAll();
        CommentaryManager.Instance.StopSound();
    }

    private void Leave()
    {
        if (!Session.IsNets)
        {
            Match.m_BatsmanController.SaveStatsToInGameDataPrefs();
            Match.m_BowlerController.SaveStatsToInGameDataPrefs(isExitFromPause: true, updateBowlerStat: false);
        }
        CommentaryManager.Instance.StopSound();
        SoundManager.Instance.StopAllSound();
        ReplayManager.DestroyInstance();
        Session.LeaveMatch();
    }
}
