using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

// The cuts that follow the opening shot, one sequence for each kind of replay.
public sealed partial class TelevisionCuts
{
    // Game seconds: how long to stay on the striker after contact, and the length of the middle shot.
    private const float FollowThrough = 0.5f;
    private const float MiddleShot = 1.1f;

    // How many game seconds before the ball arrives to cut to its destination.
    private const float CatcherWaits = 1.5f;
    private const float WicketWaits = 0.7f;

    /// <summary>The fraction of a sharp catch's flight for which the view stays on the striker.</summary>
    private const float SharpCatch = 0.4f;

    /// <summary>Degrees either side of straight that count as down the ground.</summary>
    private const float DownTheGround = 35;

    /// <summary>Metres short of the striker; any closer and his legs hide the stumps from a camera that flies with the ball.</summary>
    private const float BeforeBat = 2.2f;

    /// <summary>The ball is visible in the throw shot once it is within this many metres of the thrower.</summary>
    private const float NearThrower = 12;

    private IEnumerator<Wait> FollowFour(ReplayCameraType opening)
    {
        while (Replay.SinceContact < FollowThrough)
        {
            yield return Wait.Step;
        }
        var way = Record.velocityOfBallAfterHit;
        if (opening == ReplayCameraType.ReplayCam)
        {
            Cut(Object.RequireComponent<CameraController>().Facing(way));
            yield return Wait.Seconds(MiddleShot);
        }
        else if (MathF.Abs(Turn.Between(180, Turn.Heading(way))) < DownTheGround)
        {
            Cut(ReplayCameraType.LongOff, new FlightShot(FlightShot.LongOff * new Vector3(-Record.OffSide, 1, 1)));
            yield return Wait.Seconds(MiddleShot);
        }
        var rope = new RopeShot(BallPosition, Ball.m_VelocityFV);
        Cut(ReplayCameraType.BoundaryCam, rope);
        while (!rope.HasPassed(BallPosition))
        {
            yield return Wait.Step;
        }
        Cut(ReplayCameraType.CrowdCam, new CrowdShot(VenueLooks.Current, Vector3.Normalize(BallPosition) * GroundPlan.Boards));
    }

    private IEnumerator<Wait> FollowSix(ReplayCameraType opening)
    {
        while (Replay.SinceContact < FollowThrough)
        {
            yield return Wait.Step;
        }
        Ball.ShowTrailRenderer(true);
        if (Replay.ballQuarter == 3 && opening is ReplayCameraType.StumpCamBatting or ReplayCameraType.WideMidWicket)
        {
            Cut(ReplayCameraType.WideMidWicket, new FlightShot(FlightShot.WideMidWicket));
        }
        else
        {
            Cut(ReplayCameraType.SpiderCam, new FlightShot(ReplayCameraController.getSpiderCamPosition()));
        }
        while (!Replay.IsSixComingDown)
        {
            yield return Wait.Step;
        }
        Cut(ReplayCameraType.CrowdCam, new CrowdShot(VenueLooks.Current, Landing.Of(Ball).Place));
    }

    private IEnumerator<Wait> FollowCatch(RecordedCatch taken)
    {
        while (Replay.SinceContact < MathF.Min(FollowThrough, taken.Flight * SharpCatch))
        {
            yield return Wait.Step;
        }
        if (taken.Flight > FollowThrough + MiddleShot + CatcherWaits)
        {
            Cut(ReplayCameraType.SpiderCam, new FlightShot(ReplayCameraController.getSpiderCamPosition()));
            yield return Wait.Seconds(taken.Flight - FollowThrough - CatcherWaits);
        }
        Cut(ReplayCameraType.CatchCam, new CatchShot(Record, taken));
    }

    private IEnumerator<Wait> FlyWithBall()
    {
        while (!Ball.mb_IsBallReleased)
        {
            yield return Wait.Step;
        }
        Cut(ReplayCameraType.BallCam);
        while (BallPosition.Z < Record.onStrikeBatsmanPos.Z - BeforeBat)
        {
            yield return Wait.Step;
        }
        Ball.ShowTrailRenderer(true);
        Cut(ReplayCameraType.SideOnPoint, StumpsShot.Bowled(Record, isSquare: true));
    }

    private IEnumerator<Wait> FollowStumping()
    {
        while (BallPosition.Z < Match.m_BatsmanController.OnStrikeBatsmanPosition.Z || !Ball.mb_IsBallReleased)
        {
            yield return Wait.Step;
        }
        ShowKeeper();
        while (!Match.m_KeeperController.mb_IsStumpingEvent)
        {
            yield return Wait.Step;
        }
        ShowStumping();
    }

    /// <summary>Over the keeper's shoulder as he takes the ball.</summary>
    private void ShowKeeper() => Cut(ReplayCameraType.StumpingCamera1, new StrokeShot(ReplayCameraType.StumpingCamera1, Record));

    /// <summary>The crease from square of the wicket, as the keeper goes for the bails.</summary>
    internal void ShowStumping() => Cut(ReplayCameraType.StumpingCamera2, StumpsShot.AlongCrease(Record, end: 1, Record.OffSide));

    private IEnumerator<Wait> FollowRunOut()
    {
        while (Replay.SinceContact < FollowThrough)
        {
            yield return Wait.Step;
        }
        if (Record is not { runOutData.ballThrowPosition: var hand, brokenWicket: { } wicket })
        {
            Cut(ReplayCameraType.FieldViewStraight);
            yield break;
        }
        if (Vector3.Distance(BallPosition, hand) > 2 * NearThrower)
        {
            Cut(ReplayCameraType.FieldViewStraight);
            while (Vector3.Distance(BallPosition, hand) > NearThrower && Ball.m_CurrentBallState != Ball.CurrentBallState.FielderThrow)
            {
                yield return Wait.Step;
            }
        }
        Cut(ReplayCameraType.FieldThrowCam, new ThrowShot(hand, new Vector3(0, 0, wicket.End * GroundPlan.Stumps)));
        while (Ball.m_CurrentBallState != Ball.CurrentBallState.FielderThrow)
        {
            yield return Wait.Step;
        }
        yield return Wait.Seconds(MathF.Max(Record.ThrowFlightDuration - WicketWaits, Record.ThrowFlightDuration / 4));
        var isDirectHit = Ball.m_ThrowType == Ball.ThrowType.kDirectThrowAtBowlerStump;
        Cut(isDirectHit ? ReplayCameraType.StumpCamBowling : ReplayCameraType.FieldStumpView, StumpsShot.RunOut(Record, wicket, isLow: isDirectHit));
    }
}
