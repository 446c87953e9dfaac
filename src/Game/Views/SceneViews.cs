using static Sulvaret.Game.CutScenesController.CutSceneID;

namespace Sulvaret.Game;

/// <summary>Scenes and wipes of a match, each from its first frame on.</summary>
internal static class SceneViews
{
    private const float FrameTime = 1f / 30;

    public static IEnumerable<View> All =>
    [
        new("scene-anthem", "Both sides in line before the match", static () => Open(static match => match.m_CutScenesController.ShowCutScene(KNationalAnthem))),
        new("scene-openers", "The openers walk in", static () => Open(static match => match.m_CutScenesController.ShowCutScene(kBattingTeamWalkIn1))),
        new("scene-fielding-win", "The fielding side has won", static () => Open(static match => match.m_CutScenesController.ShowCutScene(KFieldingTeamWin))),
        new("scene-batting-win", "The batting side has won", static () => Open(static match => match.m_CutScenesController.ShowCutScene(KBattingTeamWinA))),
        new("scene-winner", "A match is won, and who won it", static () => ScriptedMatch.Play(
            true, static match => match.m_CutScenesController is { IsPlaying: true, m_CurrentCutSceneID: KFieldingTeamWin or KBattingTeamWinA })),
        new("scene-best", "The man of a match that was played", static () => ScriptedMatch.Play(
            true, static match => match.m_CutScenesController is { IsPlaying: true, m_CurrentCutSceneID: KPresentation })),
        new("scene-tour", "Scene after scene of the table; scene-38 shows that one alone", static () => Open(static match => CutSceneTestController.Start(match))),
        .. from wipe in Enum.GetValues<TransitionController.TransitionId>()
           where wipe is >= TransitionController.TransitionId.Four and <= TransitionController.TransitionId.FreeHit
           select new View("wipe-" + wipe.ToString().ToLowerInvariant(), "A wipe", () => Open(match => match.transitionController.showTransition(wipe))),
        .. from camera in ReplayCameras
           select new View("replay-" + camera.ToString().ToLowerInvariant(), "The first ball worth a replay, from this camera", () => OpenReplay(camera)),
    ];

    /// <summary>Any scene by its number in the table.</summary>
    public static View? Of(string name) =>
        name.StartsWith("scene-", StringComparison.Ordinal) && int.TryParse(name.AsSpan(6), out var id) && id is >= 0 and <= (int)KBusEntry_Perth
            ? new View(name, "A scene", () => Open(match => CutSceneTestController.Start(match, (CutScenesController.CutSceneID)id, (CutScenesController.CutSceneID)id)))
            : null;

    private static Defines.ReplayCameraType[] ReplayCameras =>
    [
        Defines.ReplayCameraType.ReplayCam, Defines.ReplayCameraType.StumpCamBatting, Defines.ReplayCameraType.GoProCam,
        Defines.ReplayCameraType.WideMidWicket, Defines.ReplayCameraType.TervinCam, Defines.ReplayCameraType.MidPitch,
        Defines.ReplayCameraType.GoProCam_Bowler, Defines.ReplayCameraType.MidPitch_Edge,
    ];

    private static void OpenReplay(Defines.ReplayCameraType camera)
    {
        Open(static _ => { });
        var cameras = GamePlayController.Instance.m_ReplayCameraController;
        while (!ReplayManager.Instance.isReplay || cameras.currentCamType == Defines.ReplayCameraType.FillupCams)
        {
            World.Current.Frame(FrameTime);
        }
        cameras.ActivateCamera(camera);
    }

    /// <summary>Plays up to the first run-up, then shows it.</summary>
    private static void Open(Action<GamePlayController> show)
    {
        new QuickMatch("INDIA", "AUSTRALIA") { IsComputerOnly = true }.Start();
        var world = World.Current;
        while (GamePlayController.Existing is not { isMatchStarted: true } || !ReplayManager.Instance.isBowlingStarted)
        {
            world.Frame(FrameTime);
        }
        show(GamePlayController.Instance);
    }
}
