using static Sulvaret.Game.BatsmanController;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>Replays, each reached by letting the computer play until one of that kind comes up.</summary>
internal static class ReplayViews
{
    private const float FrameTime = 1f / 30;
    private const int MostMatches = 20;
    private const int FramesInMatch = 30 * 60 * 240;

    private static readonly ReplayCameraType[] Cameras =
    [
        ReplayCameraType.ReplayCam, ReplayCameraType.StumpCamBatting, ReplayCameraType.GoProCam, ReplayCameraType.SpiderCam,
        ReplayCameraType.LongOff, ReplayCameraType.WideMidWicket, ReplayCameraType.SideOnPoint, ReplayCameraType.TervinCam,
        ReplayCameraType.MidPitch, ReplayCameraType.BallCam, ReplayCameraType.MidPitch_Edge,
        ReplayCameraType.FieldViewRight, ReplayCameraType.FieldViewLeft, ReplayCameraType.FieldViewBack,
        ReplayCameraType.CatchCam, ReplayCameraType.BoundaryCam, ReplayCameraType.CrowdCam,
    ];

    public static IEnumerable<View> All =>
    [
        new("seen-four", "The replay of a four", static () => Open(static ball => ball.scoreEvent == ScoreEvent.kScored4)),
        new("seen-six", "The replay of a six", static () => Open(static ball => ball.scoreEvent == ScoreEvent.kScored6)),
        new("seen-bowled", "The replay of a batsman being bowled", static () => Open(static ball => ball.outEvent == BattingStatus.kBowled)),
        new("seen-catch", "The replay of a catch in the field", static () => Open(static ball => ball.outEvent == BattingStatus.kCatchOut)),
        new("seen-edge", "The replay of a caught-behind", static () => Open(static ball => ball.outEvent == BattingStatus.kOutEdge)),
        .. from camera in Cameras
           select new View("replay-" + camera.ToString().ToLowerInvariant(), "The first replay to use this camera, from the cut to it",
               () => Open(_ => GamePlayController.Instance.m_ReplayCameraController.currentCamType == camera)),
    ];

    private static void Open(Func<ReplayData, bool> isWanted)
    {
        for (var played = 0; played < MostMatches; played++)
        {
            new QuickMatch("INDIA", "AUSTRALIA", 20) { IsComputerOnly = true }.Start();
            ScriptedMatch.AwaitLoad();
            var (match, replay) = (GamePlayController.Instance, ReplayManager.Instance);
            for (var frame = 0; frame < FramesInMatch && !FieldingViews.IsMatchOver; frame++)
            {
                World.Current.Frame(FrameTime);
                if (match.m_ReplayCameraController.Cuts.IsDirecting && !match.transitionController.isTransitionShowed && isWanted(replay.replayData))
                {
                    return;
                }
            }
        }
        throw new InvalidOperationException("No such replay came up.");
    }
}
