namespace Sulvaret.Game;

/// <summary>Where an actor can meet a ball whose path is known.</summary>
public sealed partial class FieldingManager
{
    private const float HighestTake = 1.8f;
    private const float LowestEasyTake = 1;
    private const float HighestEasyTake = 1.6f;
    private const float FastBall = 10;
    private const float SlipSlowness = 2;
    private const float LongestSlipDelay = 0.3f;
    private const float ReactionTime = 0.5f;

    /// <summary>Seconds late under a falling ball that a dive makes good.</summary>
    private const float DivingCatch = 0.06f;

    /// <summary>Samples before the bounce at which the ball is a hand above the grass.</summary>
    private const int AboveGrass = 2;

    /// <summary>The sample about as far from the contact as a point is. The path is taken to lead away from the contact.</summary>
    internal static int GetIndexForClosestIntersection(List<Ball.SimulatedBallData> path, Vector3 point)
    {
        var start = path[0].pos;
        var target = MathUtilities.GetDistanceExcludingYAxis(start, point);
        var low = 0;
        var high = path.Count - 1;
        var index = high / 2;
        while (high >= low)
        {
            index = low + ((high - low) / 2);
            var distance = Vector3.Distance(start, path[index].pos);
            if (target > distance)
            {
                low = index + 1;
            }
            else if (target < distance)
            {
                high = index - 1;
            }
            else
            {
                break;
            }
        }
        return index;
    }

    /// <summary>The sample that passes a man closest, judged by the straight line from the path's start to its end.</summary>
    internal static int GetPerfectIntersectionIndex(List<Ball.SimulatedBallData> path, Vector3 position) =>
        GetIndexForClosestIntersection(path, MathUtilities.ProjectPointOnLineSegment(path[0].pos, path[^1].pos, position));

    /// <summary>
    /// The best sample at which a man meets the ball. One who is under the first bounce, or at his nearest sample,
    /// before the ball looks back along the path for a catch at chest height; one who is late runs on until he has it.
    /// </summary>
    /// <param name="start">The sample that passes him closest.</param>
    /// <param name="striker">The striker's stumps: near them a man needs time to react.</param>
    internal static IntersectionInfo GetClosestIntersectionData(
        Vector3 position,
        int start,
        List<Ball.SimulatedBallData> path,
        float speed,
        int firstBounce,
        bool isCloseFielder,
        FielderController.FielderType type,
        Vector3 striker)
    {
        var isSlip = type is FielderController.FielderType.Slip1 or FielderController.FielderType.Slip2;
        var isFastAtStart = path[start].vel.Length() >= FastBall;
        var slowness = isSlip && path[start].vel.Length() > FastBall ? SlipSlowness : 0;
        var isFastCloseCatch = isCloseFielder && isFastAtStart;
        var reaction = MathUtilities.GetDistanceExcludingYAxis(path[start].pos, striker) > FielderControllerBase.kCloseRange
            ? 0
            : ReactionTime;

        var from = start;
        // A close catcher's hands need no run-up; anybody else who would be there only without a moment to react is too late.
        var late = isFastCloseCatch ? Run(start) - path[start].time : Late(start);
        if (!isFastCloseCatch && Run(firstBounce) <= path[firstBounce].time && !GroundPlan.IsPastRope(path[firstBounce].pos))
        {
            from = firstBounce;
            late = Late(firstBounce);
        }

        var lastCatch = firstBounce - AboveGrass;
        if (!isCloseFielder && lastCatch > 0 && Late(lastCatch) is > 0 and <= DivingCatch && !GroundPlan.IsPastRope(path[lastCatch].pos))
        {
            return Meet(lastCatch, lastCatch);
        }

        var mustRunOn = late > 0
            || type is FielderController.FielderType.ShortLeg or FielderController.FielderType.SillyPoint
            || path[from].pos.Y >= HighestTake
            || (isSlip && path[from].vel.Length() > FastBall);
        var (index, timedAt) = mustRunOn ? RunOn() : LookBack();
        if (index < 0)
        {
            index = timedAt = path[start].pos.Y > HighestTake ? path.Count - 1 : start;
        }
        return Meet(index, timedAt);

        IntersectionInfo Meet(int at, int timed) => new()
        {
            index = at,
            timeDiff = Late(timed),
            isIntersectionAtBoundary = GroundPlan.IsPastRope(path[at].pos),
        };

        // A slip is slow off the mark, not all the way to the rope.
        float Run(int at)
        {
            var time = MathUtilities.GetTimeTakenToTravel(position, path[at].pos, speed, 0, 0);
            return time + MathF.Min(LongestSlipDelay, (time * speed / (speed - slowness)) - time);
        }

        float Late(int at) => reaction + Run(at) - path[at].time;

        (int Index, int TimedAt) RunOn()
        {
            for (var i = from; i < path.Count; i++)
            {
                if ((path[i].pos.Y < HighestTake && Late(i) <= 0) || GroundPlan.IsPastRope(path[i].pos))
                {
                    return (i, i);
                }
            }
            return (-1, 0);
        }

        (int Index, int TimedAt) LookBack()
        {
            if (Run(from) == path[from].time)
            {
                return (from, from);
            }
            for (var i = from; i >= 1; i--)
            {
                var height = path[i].pos.Y;
                var isTooLate = Late(i) > 0;
                if (!isTooLate && (isFastCloseCatch ? height <= HighestTake : height is >= LowestEasyTake and <= HighestEasyTake))
                {
                    return (i, i);
                }
                if (isTooLate || height > HighestTake)
                {
                    // Further back it is out of time or reach: the sample before this one on the way back was the last good one.
                    return i == from ? (-1, 0) : (i + 1, i);
                }
            }
            return from < 1 ? (-1, 0) : (1, 1);
        }
    }
}
