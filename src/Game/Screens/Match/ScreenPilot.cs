using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Answers the match's screens when the computer plays both sides, by pressing their buttons as a player would.</summary>
public sealed class ScreenPilot : Component, IFrameStep
{
    // What each screen may offer, in the order in which it is taken.
    private static readonly (Func<GamePlayController, Component> Screen, string[] Buttons)[] Answers =
    [
        (match => match.tossDecisionUI, ["Sheet/CoinSelection/Btn_Heads", "Sheet/BatOrBowlSelection/Btn_Bat", "Sheet/Btn_Next"]),
        (match => match.m_UIScoreCard, ["Content/Btn_Next"]),
        (match => match.m_UIEndOfInnings, ["Btn_Next"]),
    ];

    private UITeamSummary? lineUp;

    /// <summary>Real seconds that a screen stays up, so that a spectator can read it; 0 for balance runs.</summary>
    public float ReadingTime { get; set; }

    private float secondsShown;

    void IFrameStep.FrameStep()
    {
        var match = GamePlayController.Instance;
        if (Find(match) is not { } button)
        {
            secondsShown = 0;
            return;
        }
        secondsShown += World.Clock.RealFrameTime;
        if (secondsShown >= ReadingTime)
        {
            secondsShown = 0;
            button.Click();
        }
    }

    private Button? Find(GamePlayController match)
    {
        lineUp ??= match.m_UIInGameHUD.Object.GetComponentBelow<UITeamSummary>();
        if (Offered(lineUp!, "Btn_Next") is { } next)
        {
            return next;
        }
        foreach (var (screen, buttons) in Answers)
        {
            foreach (var path in buttons)
            {
                if (Offered(screen(match), path) is { } button)
                {
                    return button;
                }
            }
        }
        return null;
    }

    private static Button? Offered(Component screen, string path) =>
        screen.Object.IsActiveInHierarchy && screen.Object.FindChild(path)?.GetComponent<Button>() is { IsActiveAndEnabled: true, Interactable: true } button
            ? button
            : null;
}
