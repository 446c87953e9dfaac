namespace Sulvaret.Game;

/// <summary>
/// Fielding moments, each reached by simulating a match until one happens. A different seed shows a different one.
/// </summary>
internal static class FieldingViews
{
    private const float FrameTime = 1f / 25;

    /// <summary>Some moments come once or twice in a match, or not at all.</summary>
    private const int MostMatches = 8;

    // Ten hours in frames, which is longer than any match.
    private const int LongestMatch = 25 * 60 * 60 * 10;

    private static readonly Vector3 BeforeKeeper = new(3.5f, 1, -5.5f);

    public static IEnumerable<View> All =>
    [
        new("field-catch", "An outfielder takes a catch", () => OpenTake(IsCatching)),
        new("field-drop", "A catch is put down close to the bat", () => OpenTake(static fielder => fielder.CatchDrop)),
        new("field-pick", "An outfielder picks the ball up", () => OpenTake(static fielder => IsIn(fielder, "Pick"))),
        new("field-dive", "An outfielder dives", () => OpenTake(static fielder => IsIn(fielder, "Dive"))),
        new("field-slide", "An outfielder slides", () => OpenTake(static fielder => IsIn(fielder, "Slide"))),
        new("field-throw", "An outfielder throws while the batsmen are running", () => Open(
            static match => match.m_BatsmanController.IsBatsmanRunning() ? Fielder(match, static one => one.mb_BallCaught) : null,
            new(0, 2, 0), towardsMiddle: 10)),
        new("field-walk-in", "An outfielder walks in with the bowler", () => Open(
            static match => IsRunningUp(match) ? Fielder(match, static one => one.Transform.Position.Length() is > 20 and < 35) : null, new(5, 1, 3))),
        new("field-bowler", "The bowler fields off his own bowling", () => Open(
            static match => match.m_BowlerController.IsGoingForBall ? match.m_BowlerController.Object : null, new(-6, 1.2f, 4))),
        new("keeper-up", "The keeper stands up to a spinner", () => OpenKeeper(static match => IsRunningUp(match) && match.m_BowlerController.IsSpinner)),
        new("keeper-back", "The keeper stands back to a fast bowler", () => OpenKeeper(static match => IsRunningUp(match) && !match.m_BowlerController.IsSpinner)),
        new("keeper-take", "The keeper takes a fast ball that has passed the bat", () => OpenKeeper(
            static match => !match.m_BowlerController.IsSpinner && match.m_BallController is { mb_IsGoneThroughStumps: true, m_CurrentBallState: Ball.CurrentBallState.PostBounce })),
        new("keeper-wide", "A fast ball so wide that the keeper has to run across", () =>
        {
            OpenKeeper(static match => IsRunningUp(match) && !match.m_BowlerController.IsSpinner);
            // Switch to a human batting side, so that the striker leaves the ball.
            (GameManager.Instance.isComputerOnly, GameManager.Instance.isUserBatting) = (false, true);
            var match = GamePlayController.Instance;
            var mark = match.m_PitchCursor.Transform;
            mark.Position = new Vector3(match.m_BowlerController.IsOnLeft ? 0.85f : -0.85f, mark.Position.Y, 2.5f);
        }),
        new("keeper-edge", "The keeper goes for an edge", () => OpenKeeper(static match => match.m_KeeperController.IsGoingForEdge)),
        new("keeper-stumping", "The keeper breaks the wicket", () => OpenWicket(
            static match => IsIn(match.m_KeeperController, "Stumping") ? match.m_StumpAtBatsman.Object : null)),
        new("run-out-striker", "A throw to the striker's end during a run", () => OpenWicket(
            static match => IsThrow(match, Ball.ThrowType.kDirectThrowAtKeeperHands, Ball.ThrowType.kDirectThrowAtKeeperStump)
                ? match.m_StumpAtBatsman.Object
                : null)),
        new("run-out-bowler", "A throw to the bowler's end during a run", () => OpenWicket(
            static match => IsThrow(match, Ball.ThrowType.kDirectThrowAtBowlerHands, Ball.ThrowType.kDirectThrowAtBowlerStump)
                ? match.m_StumpAtBowler.Object
                : null)),
        new("run-out-seen", "A throw to the bowler's end, from the match camera", static () => PlayUpTo(
            static match => IsThrow(match, Ball.ThrowType.kDirectThrowAtBowlerHands, Ball.ThrowType.kDirectThrowAtBowlerStump)
                ? match.m_StumpAtBowler.Object
                : null)),
    ];

    /// <summary>True while a fielder is reaching for a catch that would count, before the ball arrives.</summary>
    private static bool IsCatching(FielderController fielder) =>
        fielder is { mb_IsCatch: true, mb_CheckBallIntersectionDistance: true, mb_BallCaught: false, perfectAnimTime: > 0.3f }
        && GamePlayController.Instance is { BallInPlay.IsCatchOn: true, m_BowlerController.mb_IsFreeHit: false };

    private static bool IsRunningUp(GamePlayController match) => match.m_BowlerController.IsRunningUp;

    private static bool IsThrow(GamePlayController match, Ball.ThrowType toHands, Ball.ThrowType atStumps) =>
        match.m_BallController is { m_CurrentBallState: Ball.CurrentBallState.FielderThrow } ball
        && (ball.m_ThrowType == toHands || ball.m_ThrowType == atStumps) && match.m_BatsmanController.IsBatsmanRunning();

    private static bool IsIn(FielderControllerBase fielder, string motion) => fielder.m_AnimatorController.State.Name.Contains(motion, StringComparison.Ordinal);

    private static void OpenTake(Func<FielderController, bool> isWanted) => Open(
        match => Fielder(match, isWanted), new(0, 2, 0), towardsMiddle: 10);

    private static SceneObject? Fielder(GamePlayController match, Func<FielderController, bool> isWanted) =>
        match.m_FieldingManager.m_Fielders.FirstOrDefault(isWanted)?.Object;

    /// <summary>Shows the keeper from the front, at a moment when no fielder is in the way.</summary>
    private static void OpenKeeper(Func<GamePlayController, bool> isThere) =>
        Open(match => isThere(match) && !IsAnybodyBefore(match) ? match.m_KeeperController.m_KeeperRoot : null, BeforeKeeper);

    private static bool IsAnybodyBefore(GamePlayController match)
    {
        var keeper = match.m_KeeperController.m_KeeperRoot.Position;
        return match.m_FieldingManager.m_Fielders.Any(fielder => fielder.isEnabled
            && Vector3.Distance(MathUtilities.ProjectPointOnLineSegment(keeper + (BeforeKeeper * 0.3f), keeper + BeforeKeeper, fielder.Transform.Position), fielder.Transform.Position) < 1.5f);
    }

    /// <summary>Shows the stumps from the side on which the player taking the throw does not block them.</summary>
    private static void OpenWicket(Func<GamePlayController, SceneObject?> find)
    {
        var stumps = PlayUpTo(find);
        var match = GamePlayController.Instance;
        var taker = stumps == match.m_StumpAtBatsman.Object ? match.m_KeeperController.m_KeeperRoot : match.m_BowlerController.Object;
        FigureViews.Accompany(_ => stumps, new Vector3(taker.Position.X < stumps.Position.X ? 7 : -7, 1.2f, 2));
    }

    private static void Open(Func<GamePlayController, SceneObject?> find, Vector3 away, float towardsMiddle = 0)
    {
        var man = PlayUpTo(find);
        FigureViews.Accompany(_ => man, away, towardsMiddle);
    }

    /// <param name="find">Returns the object to look at once the moment has come, and null until then.</param>
    internal static SceneObject PlayUpTo(Func<GamePlayController, SceneObject?> find)
    {
        for (var played = 0; played < MostMatches; played++)
        {
            new QuickMatch("INDIA", "AUSTRALIA", 50) { IsComputerOnly = true, Stadium = 3 }.Start();
            while (GameManager.Instance.IsLoading)
            {
                World.Current.Frame(FrameTime);
            }
            for (var frame = 0; frame < LongestMatch && !IsMatchOver; frame++)
            {
                if (GamePlayController.Existing is { isMatchStarted: true } match && !ReplayManager.Instance.isReplay && find(match) is { } found)
                {
                    return found;
                }
                World.Current.Frame(FrameTime);
            }
        }
        throw new InvalidOperationException("No match reached the expected state.");
    }

    internal static bool IsMatchOver => GamePlayController.Existing?.m_CutScenesController.m_CurrentCutSceneID
        is CutScenesController.CutSceneID.KMatchEndPlayerGreet or CutScenesController.CutSceneID.KPresentation;
}
