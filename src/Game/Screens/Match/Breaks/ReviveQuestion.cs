using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>After a dismissal, offers to have the ball bowled again. The player gets a few such chances a match.</summary>
public sealed class ReviveQuestion : Component, IScreen
{
    [Child("Content/How")]
    private readonly Text how = null!;

    [Child("Content/Left")]
    private readonly Text left = null!;

    [Child("Content/Answers/Btn_Again")]
    private readonly Button again = null!;

    [Child("Content/Answers/Btn_Out")]
    private readonly Button walks = null!;

    protected override void OnCreated()
    {
        again.Clicked += () => Decide(Ending.WicketTakenBack);
        walks.Clicked += () => Decide(Ending.WicketAccepted);
    }

    void IScreen.OnOpened(object? argument)
    {
        how.Value = WipePicture.WordOf(GamePlayController.Instance.m_BatsmanController.m_BatsmanOutEvent);
        left.Value = $"FACE THAT BALL AGAIN? YOU HAVE {Counted.Of(GamePlayController.Instance.m_MatchInfo.reviveCounter, "CHANCE")} LEFT.";
    }

    private void Decide(Ending decision)
    {
        World.Interface.Screens.Close(this);
        GamePlayController.Instance.Flow.Report(decision);
    }
}
