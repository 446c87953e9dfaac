using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The quiz's page: the record, then ball after ball, then what the innings has brought.</summary>
public sealed class UIQuizMainPanel : Component, IScreen, IBackReceiver
{
    [Child("Profile/PlayerName")]
    private readonly Text player = null!;

    [Child("Profile/Waits")]
    private readonly Text waits = null!;

    [Child("Question")]
    private readonly UIQuizQuestionPanel question = null!;

    [Child("Result")]
    private readonly UIQuizResultPanel result = null!;

    [Child("Strip")]
    private readonly SceneObject strip = null!;

    [Child("Strip/Balls")]
    private readonly Text balls = null!;

    [Child("Strip/Total/Score")]
    private readonly Text score = null!;

    [Child("Btn_Play")]
    private readonly Button play = null!;

    private QuizStates state;

    private enum QuizStates
    {
        kProfilePanel,
        kQuestionPanel,
        kResultPanel,
    }

    private static QuizHandler Quiz => QuizHandler.Instance;

    private static bool IsInningsOver => Quiz.IsComplete || Quiz.CurrentPlayerStatus == QuizHandler.currentPlayerStatus.kOut;

    bool IBackReceiver.OnBackKey()
    {
        GoBack();
        return true;
    }

    /// <summary>He may have been out when the game ended, and still has the choice to bat on.</summary>
    void IScreen.OnOpened(object? argument) => switchPanel(IsInningsOver ? QuizStates.kResultPanel : QuizStates.kProfilePanel);

    protected override void OnCreated()
    {
        Object.RequireComponent<Button>("Button_Back").Clicked += GoBack;
        Object.RequireComponent<Button>("Result/Btn_BatOn").Clicked += () => RewardedVideo.Request(AdsManager.RewardedVideoAdsPosition.RV_Quiz_Continue_Playing, BatOn);
        play.Clicked += Play;
        question.Scored += ShowScore;
        question.Ended += GoOn;
    }

    private void BatOn()
    {
        Quiz.OnContinuePlayingVideoWatched();
        switchPanel(QuizStates.kQuestionPanel);
    }

    private void switchPanel(QuizStates next)
    {
        state = next;
        Object.FindChild("Profile")!.SetActive(next == QuizStates.kProfilePanel);
        question.Object.SetActive(next == QuizStates.kQuestionPanel);
        result.Object.SetActive(next == QuizStates.kResultPanel);
        strip.SetActive(next == QuizStates.kQuestionPanel);
        play.Object.SetActive(next != QuizStates.kQuestionPanel);
        switch (next)
        {
            case QuizStates.kProfilePanel:
                var doesWait = Quiz.CurrentPlayerStatus == QuizHandler.currentPlayerStatus.kPause;
                player.Value = LocalPlayers.NameOf(LocalPlayers.Current);
                waits.Value = doesWait ? $"YOUR INNINGS WAITS AT {Counted.Of(Quiz.CurrentSesionScore, "RUN")} OFF {Counted.Of(Quiz.TotalQuestions, "BALL")}" : "";
                Label(play, doesWait ? "GO ON" : "PLAY");
                break;
            case QuizStates.kQuestionPanel:
                ShowBall();
                break;
            case QuizStates.kResultPanel:
                result.Show(question.LastBall);
                Label(play, "PLAY AGAIN");
                break;
        }
    }

    private static void Label(Button button, string name) => button.Object.RequireComponent<Text>("Label").Value = name;

    private void Play()
    {
        if (Quiz.CurrentPlayerStatus == QuizHandler.currentPlayerStatus.kPause && !Quiz.IsComplete)
        {
            Quiz.TakeUp();
        }
        else
        {
            Quiz.ResetSession();
        }
        switchPanel(QuizStates.kQuestionPanel);
    }

    private void ShowScore() => score.Value = Quiz.CurrentSesionScore.ToString(CultureInfo.InvariantCulture);

    private void ShowBall()
    {
        if (Quiz.TotalQuestions > 0 && Quiz.TotalQuestions % 5 == 0)
        {
            AdsManager.Instance.showIterstitial(AdsManager.InterstitialAdsPosition.Interstitial_QuizEvery5Question);
        }
        ShowScore();
        balls.Value = $"BALL {Quiz.TotalQuestions + 1}";
        question.ShowQuestion();
    }

    private void GoOn()
    {
        if (IsInningsOver)
        {
            AdsManager.Instance.showIterstitial(AdsManager.InterstitialAdsPosition.Interstitial_QuizOut);
            switchPanel(QuizStates.kResultPanel);
        }
        else
        {
            ShowBall();
        }
    }

    /// <summary>From a ball to the record, where the innings waits, and from there to where he came from.</summary>
    private void GoBack()
    {
        if (state == QuizStates.kQuestionPanel && IsInningsOver)
        {
            switchPanel(QuizStates.kResultPanel);
            return;
        }
        Quiz.Leave();
        if (state == QuizStates.kQuestionPanel)
        {
            switchPanel(QuizStates.kProfilePanel);
            return;
        }
        World.Interface.Screens.Close(this);
        if (!World.Interface.Screens.IsAnythingOpen)
        {
            GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU);
        }
    }
}
