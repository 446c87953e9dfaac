namespace Sulvaret.Game;

/// <summary>The screens of a match, each reached by playing up to it.</summary>
internal static class ScreenViews
{
    private const float FrameTime = 1f / 60;
    private const int LongestWait = 60 * 60 * 20;

    public static IEnumerable<View> All =>
    [
        new("screen-menu", "The first screen", static () => OpenScene(Defines.SceneID.MAIN_MENU)),
        new("screen-settings", "Settings", static () => OpenMenu("Panel_Settings")),
        new("screen-match-settings", "The match to come", static () => OpenMenu("Panel_MatchSettings")),
        new("screen-loading", "On the way to a match", OpenLoading),
        new("screen-toss", "Toss", static () => Play(toss: null, static match => TossDecisionUI.isTossInProgress)),
        new("screen-lineup", "Line-up of both sides", static () => Play(true, static match => IsShown(match, "TeamSummary"))),
        new("screen-batsmen", "Choice of the openers", static () => Play(true, static match => IsShown(match, "BatsmanSelection"))),
        .. Enum.GetValues<ControlType>().Select(static scheme => new View(
            "screen-hint-" + ((int)scheme), $"First-time hint of {scheme}",
            () =>
            {
                World.Current.Preferences.SetInt("GameControlls", (int)scheme);
                Play(true, static _ => Tutorialpanel.isTutorialInProgress);
            })),
        new("screen-hint-bowling", "First-time hint of bowling", static () => Play(false, static _ => Tutorialpanel.isTutorialInProgress)),
        new("screen-batting", "The player bats", static () => Play(true, static match => match.m_BatsmanController.m_BattingJoyStick is { IsActiveInHierarchy: true })),
        new("screen-running", "The ball is away: run or stay", static () => Play(true, static match => match.m_BatsmanController.m_StartRunButton is { CanBePressed: true })),
        new("screen-replay", "A replay", static () => Play(true, static match => ReplayManager.Instance.isReplay)),
        new("screen-wicket", "Scorecard after a wicket", static () => Play(true, static match => IsShown(match, "InGameMenuScreens/ScoreCard") && match.m_MatchInfo.CurrentInnings.TeamWickets > 0)),
        new("screen-bowlers", "Choice of the bowler", static () => Play(false, static match => IsShown(match, "BowlerSelection"))),
        .. from step in Enum.GetValues<BowlerController.BowlerDeliveryState>()
           where step is >= BowlerController.BowlerDeliveryState.kAdjustPitchPointer and <= BowlerController.BowlerDeliveryState.kAdjustSpeedoMeter
           select new View(
               "screen-bowling-" + ((int)step), $"The player bowls: {step}",
               () => Play(false, match => IsBowlingControlShown(match) && match.m_BowlerController.m_BowlerDeliveryState == step)),
        new("screen-scorecard", "Scorecard after an over", static () => Play(false, static match => IsShown(match, "InGameMenuScreens/ScoreCard"))),
        new("screen-summary", "Between the innings", static () => Play(false, static match => IsShown(match, "InningsSummary"))),
        new("screen-result", "The result", static () => Play(false, static match => IsShown(match, "MatchResult"))),
        new("screen-skip", "Play to be skipped", static () =>
        {
            Play(true, static match => match.m_BatsmanController.m_BattingJoyStick is { IsActiveInHierarchy: true });
            GamePlayController.Instance.m_UIInGameHUD.OnPause();
            GamePlayController.Instance.m_UIInGameHUD.m_InGameScreens.FindChild("Panel_AutoPlay")!.SetActive(true);
        }),
        new("screen-pause", "Pause menu", static () =>
        {
            Play(true, static match => match.m_BatsmanController.m_BattingJoyStick is { IsActiveInHierarchy: true });
            GamePlayController.Instance.m_UIInGameHUD.OnPause();
        }),
    ];

    private static void OpenScene(Defines.SceneID scene)
    {
        GameManager.Instance.LoadLevelAsync(scene);
        World.Current.Frame(FrameTime);
    }

    private static void OpenLoading()
    {
        new QuickMatch("INDIA", "PAKISTAN", 2) { Stadium = 3 }.Start();
        while (GameManager.Instance.UILoadingScreen is not { Progress: > 0 })
        {
            World.Current.Frame(FrameTime);
        }
    }

    private static void OpenMenu(string panel)
    {
        OpenScene(Defines.SceneID.MAIN_MENU);
        World.Current.Scenes.Find<UIMainMenu>()!.Object.FindChild(panel)!.SetActive(true);
    }

    /// <param name="toss">Whether the player bats first; none stops at the toss.</param>
    private static void Play(bool? toss, Func<GamePlayController, bool> isThere)
    {
        var world = World.Current;
        new QuickMatch("INDIA", "PAKISTAN", 2).Start();
        if (toss is { } batsFirst)
        {
            var session = GameManager.Instance;
            session.isUserBatting = batsFirst;
            session.tossResult = batsFirst
                ? Defines.TossResult.kUserWonTheTossAndDecidedToBat
                : Defines.TossResult.kUserWonTheTossAndDecidedToBowl;
        }
        var player = new ScriptedPlayer(world);
        for (var frame = 0; frame < LongestWait; frame++)
        {
            if (GamePlayController.Existing is { m_MatchInfo: not null, m_UIInGameHUD: not null } match && isThere(match))
            {
                return;
            }
            player.Act();
            world.Frame(FrameTime);
        }
        throw new InvalidOperationException("The match never got there.");
    }

    private static bool IsBowlingControlShown(GamePlayController match) =>
        match.m_UIInGameHUD.m_MainPanelHUD.FindChild("BowlingControls")!.Transform.Children.Exists(static child => child.Object.IsActiveInHierarchy);

    private static bool IsShown(GamePlayController match, string screen) =>
        match.m_UIInGameHUD.m_InGameScreens.FindChild(screen) is { IsActiveInHierarchy: true };
}
