using Sulvaret.Engine.Interface;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>The toss as part of a scene with both captains: the scene asks for each step and waits for the player's answer.</summary>
public sealed class UITossSelection : Component
{
    [Child("TossCall")]
    private readonly SceneObject m_TossCallScreen = null!;

    [Child("TossWinSelection")]
    private readonly SceneObject m_TossWinSelectionScreen = null!;

    [Child("Btn_Next")]
    private readonly Button m_NextButton = null!;

    [Child("Image_bar")]
    private readonly SceneObject m_BarImage = null!;

    [Child("Image_bar/Result")]
    private readonly Text m_ResultText = null!;

    [Child("Image_bar/Result1")]
    private readonly Text m_ResultText1 = null!;

    [Child("Image_bar/Result2")]
    private readonly Text m_ResultText2 = null!;

    [Child("Image_tossResult")]
    private readonly SceneObject m_BarResult = null!;

    [Child("Image_tossResult/Header")]
    private readonly Text m_HeaderText = null!;

    [Child("Image_tossResult/Content")]
    private readonly Text m_ContentText = null!;

    private TossResult m_TossResult;
    private bool m_bHeadSelect;

    /// <summary>The player has answered: the scene goes on.</summary>
    public event Action? Answered;

    public enum ButtonTags
    {
        kHeads,
        kTails,
        kBatting,
        kBowling,
        kNext,
    }

    private static GameManager Session => GameManager.Instance;

    private TossSide Call => m_bHeadSelect ? TossSide.HEADS : TossSide.TAILS;

    public static UITossSelection Open()
    {
        var screens = World.Current.Interface.Screens;
        screens.Open("TossSelection");
        return screens.Get<UITossSelection>("TossSelection");
    }

    protected override void OnCreated()
    {
        (string Path, ButtonTags Tag)[] buttons =
        [
            ("TossCall/Btn_Heads", ButtonTags.kHeads), ("TossCall/Btn_Tails", ButtonTags.kTails),
            ("TossWinSelection/Btn_Bat", ButtonTags.kBatting), ("TossWinSelection/Btn_Bowl", ButtonTags.kBowling), ("Btn_Next", ButtonTags.kNext),
        ];
        foreach (var (path, tag) in buttons)
        {
            Object.RequireComponent<Button>(path).Clicked += () => OnButtonClick(tag);
        }
    }

    public void ShowTossCallScreen()
    {
        ShowOnly(m_TossCallScreen, m_BarImage);
        CommentaryManager.Instance.PlayCommentaryWithFIleName("comm_captainswithumpire");
        Say("", "", "MAKE YOUR CALL");
    }

    public void ShowTossResult()
    {
        if (Toss.Announce(m_TossResult, Call))
        {
            ShowOnly(m_TossWinSelectionScreen, m_BarImage);
            Say("YOU WON THE TOSS, WHAT", "WOULD YOU LIKE TO DO?", "");
            return;
        }
        ShowOnly(m_NextButton.Object, m_BarResult);
        Report("OPPONENT HAS WON THE TOSS", isBatting: m_TossResult == TossResult.kOpponentWonTheTossAndDecidedToBat);
    }

    public void setNextButtonActive() => OnButtonClick(ButtonTags.kNext);

    public void OnButtonClick(ButtonTags button)
    {
        switch (button)
        {
            case ButtonTags.kHeads or ButtonTags.kTails:
                m_bHeadSelect = button == ButtonTags.kHeads;
                m_TossResult = Toss.Draw();
                Toss.Throw(m_TossResult, Call);
                ShowOnly();
                Answered?.Invoke();
                break;
            case ButtonTags.kBatting or ButtonTags.kBowling:
                var isBatting = button == ButtonTags.kBatting;
                m_TossResult = isBatting ? TossResult.kUserWonTheTossAndDecidedToBat : TossResult.kUserWonTheTossAndDecidedToBowl;
                ShowOnly(m_BarResult);
                Report("YOU WON THE TOSS", isBatting);
                Answered?.Invoke();
                break;
            default:
                GoOn();
                break;
        }
    }

    private void GoOn()
    {
        var match = GamePlayController.Instance;
        Toss.Settle(m_TossResult);
        Session.SaveGameEntryPrefs();
        match.m_CutScenesController.OnAnimationFinished();
        Session.IsComeFromToss = true;
        match.OnTossCompleted();
        match.m_RainController.SetRainSchedule();
        World.Interface.Screens.Close(this);
    }

    private void ShowOnly(params ReadOnlySpan<SceneObject> parts)
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[m_TossCallScreen, m_TossWinSelectionScreen, m_NextButton.Object, m_BarImage, m_BarResult])
        {
            part.SetActive(parts.Contains(part));
        }
    }

    private void Say(string first, string second, string third)
    {
        foreach (var (line, text) in (ReadOnlySpan<(Text, string)>)[(m_ResultText, first), (m_ResultText1, second), (m_ResultText2, third)])
        {
            line.Value = text;
            line.Object.SetActive(text.Length > 0);
        }
    }

    private void Report(string header, bool isBatting) =>
        (m_HeaderText.Value, m_ContentText.Value) = (header, isBatting ? "AND DECIDED TO BAT FIRST..." : "AND DECIDED TO BOWL FIRST...");
}
