namespace Sulvaret.Game;

/// <summary>Matches in progress, as a player sees them.</summary>
internal static class MatchViews
{
    public static readonly IReadOnlyList<View> All =
    [
        new("match", "A day match, from the first ball", () => Open(stadium: 3, isNight: false)),
        new("match-night", "A match under floodlights", () => Open(stadium: 0, isNight: true)),
        new("match-test", "The first day of a Test", () => Open(stadium: 1, isNight: false, Defines.MatchType.TEST_MATCH)),
        new("match-test-lunch", "A Test after lunch", () => OpenAfterBreak(session: 1)),
        new("match-test-tea", "A Test after tea", () => OpenAfterBreak(session: 2)),
        new("match-league", "An auction league match with the squads that were bought", static () =>
        {
            GameManager.Instance.Start(BoughtLeague.Enter() with { IsComputerOnly = true });
            AwaitRunUp();
        }),
        new("running", "The batsmen take a run, seen from the side", OpenRunning),
        new("nets", "The player bats in the nets", static () => OpenNets(batsOrBowls: 0)),
        new("nets-bowling", "The player bowls in the nets", static () => OpenNets(batsOrBowls: 1)),
        new("match-rain", "The over before rain stops play", OpenInRain),
    ];

    /// <summary>Starts in the morning and jumps to a later session, as if the match were played in one sitting.</summary>
    private static void OpenAfterBreak(int session)
    {
        Open(stadium: 1, isNight: false, Defines.MatchType.TEST_MATCH);
        var match = GamePlayController.Instance;
        match.m_MatchInfo.sessionCount = session;
        match.ShowScoreCard(UIScoreCard.ScoreCardEvent.kOverComplete);
        ScriptedMatch.RunFrames(1);
        AwaitRunUp();
    }

    private static void OpenRunning()
    {
        Open(stadium: 3, isNight: false);
        var side = new SceneObject("SideCamera").AddComponent(new Engine.Graphics.Camera { Order = 50, FieldOfView = 24 });
        side.Transform.Position = new Vector3(38, 7, 0);
        side.Transform.LookAt(new Vector3(0, 0.8f, 0));
        GamePlayController.Instance.m_BatsmanController.OnRBWStart(false);
    }

    private static void OpenNets(int batsOrBowls)
    {
        FirstOvers.Skip();
        GameManager.Instance.EnterNets();
        NetsSetting.Player.Chosen = batsOrBowls;
        ScriptedMatch.AwaitLoad();
        // Accept the defaults on both set-up pages.
        World.Current.Interface.Screens.Press("Btn_Next");
        World.Current.Interface.Screens.Press("Btn_Next");
        ScriptedMatch.AwaitControls();
    }

    private static void OpenInRain()
    {
        Open(stadium: 3, isNight: false);
        GamePlayController.Instance.m_RainController.StartRainEffect();
    }

    private static void Open(int stadium, bool isNight, Defines.MatchType type = Defines.MatchType.NORMAL)
    {
        new QuickMatch("INDIA", "AUSTRALIA") { IsComputerOnly = true, Stadium = stadium, IsNight = isNight, Type = type }.Start();
        AwaitRunUp();
    }

    private static void AwaitRunUp()
    {
        while (GamePlayController.Existing is not { isMatchStarted: true, m_BowlerController.IsRunningUp: true })
        {
            ScriptedMatch.RunFrames(1);
        }
    }
}
