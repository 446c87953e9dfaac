using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Skips play between two balls: what would have happened is estimated and goes into the scorecard.</summary>
public sealed class UIAutoPlay : Component
{
    [Child("Body/ButtonLayout/Button_Back")]
    private readonly Button back = null!;

    [Child("Body/ButtonLayout/Message")]
    private readonly SceneObject message = null!;

    private readonly List<Button> spans = [];

    private static GamePlayController Match => GamePlayController.Instance;

    private static GameManager Session => GameManager.Instance;

    protected override void OnCreated()
    {
        back.Clicked += () => World.Interface.Screens.Close(this);
        Bind("Button_FiveOvers", SimulationType.SIMULATE_FIVE_OVERS, !Session.IsTestMatch && Session.matchSettings.overs > 9);
        Bind("Button_Innings", SimulationType.SIMULATE_FULL_INNINGS, !Session.IsTestMatch);
        Bind("Button_TenOvers", SimulationType.SIMULATE_TEN_OVERS, Session.IsTestMatch);
        Bind("Button_Session", SimulationType.SIMULATE_END_OF_SESSION, Session.IsTestMatch);
        Bind("Button_Day", SimulationType.SIMULATE_END_OF_DAY, Session.IsTestMatch);
        Bind("Button_TestInnings", SimulationType.SIMULATE_FULL_INNINGS_TEST, Session.IsTestMatch);
    }

    protected override void OnEnabled()
    {
        var isBetweenBalls = Match.IsBeforeBall;
        message.SetActive(!isBetweenBalls);
        foreach (var span in spans)
        {
            span.Interactable = isBetweenBalls;
        }
    }

    private void Bind(string name, SimulationType span, bool isOffered)
    {
        var button = Object.FindChild("Body/ButtonLayout")!.FindChild(name)!.RequireComponent<Button>();
        button.Object.SetActive(isOffered);
        button.Clicked += () => Skip(span);
        spans.Add(button);
    }

    private void Skip(SimulationType span)
    {
        CommentaryManager.Instance.StopSound();
        World.Interface.Screens.CloseAll();
        if (Match.m_RainController.m_DLPrefsData is { isRainEffectActive: true })
        {
            Match.m_RainController.StopRainEffect();
        }
        Match.SkipPlay(span);
        Match.objFieldingArrangement.SetFieldingByAI();
    }
}
