using static Sulvaret.Game.CutScenesController.CutSceneID;

namespace Sulvaret.Game;

/// <summary>Scenes and wipes of a match, each from its first frame on.</summary>
internal static class SceneViews
{
    public static IEnumerable<View> All =>
    [
        new("scene-anthem", "Both sides in line before the match", static () => Open(static match => match.m_CutScenesController.ShowCutScene(KNationalAnthem, false))),
        new("scene-openers", "The openers walk in", static () => Open(static match => match.m_CutScenesController.ShowCutScene(kBattingTeamWalkIn1, false))),
        new("scene-fielding-win", "The fielding side has won", static () => Open(static match => match.m_CutScenesController.ShowCutScene(KFieldingTeamWin, false))),
        new("scene-batting-win", "The batting side has won", static () => Open(static match => match.m_CutScenesController.ShowCutScene(KBattingTeamWinA, false))),
        .. from wipe in Enum.GetValues<TransitionController.TransitionId>()
           where wipe is >= TransitionController.TransitionId.Four and <= TransitionController.TransitionId.FreeHit
           select new View("wipe-" + wipe.ToString().ToLowerInvariant(), "A wipe", () => Open(match => match.transitionController.showTransition(wipe))),
    ];

    /// <summary>Plays up to the first run-up, then shows it.</summary>
    private static void Open(Action<GamePlayController> show)
    {
        const float frameTime = 1f / 30;
        new QuickMatch("INDIA", "AUSTRALIA") { IsComputerOnly = true }.Start();
        var world = World.Current;
        while (GamePlayController.Existing is not { isMatchStarted: true } || !ReplayManager.Instance.isBowlingStarted)
        {
            world.Frame(frameTime);
        }
        show(GamePlayController.Instance);
    }
}
