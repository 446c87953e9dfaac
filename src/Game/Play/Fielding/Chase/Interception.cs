using static Sulvaret.Game.FielderController;

namespace Sulvaret.Game;

/// <summary>Works out how one fielder intercepts the ball on its predicted path.</summary>
internal readonly struct Interception
{
    // Metres per second.
    public const float FastBall = 10;
    private const float SlipSlowness = 2;

    // Heights in metres.
    private const float HighestTake = 1.8f;
    private const float LowestEasyTake = 1;
    private const float HighestEasyTake = 1.6f;

    // Seconds.
    private const float LongestSlipDelay = 0.3f;
    private const float ReactionTime = 0.5f;

    /// <summary>A dive can make up for being this many seconds late to a dropping ball.</summary>
    private const float DivingCatch = 0.06f;

    /// <summary>This many samples before the bounce, the ball is just above the grass.</summary>
    private const int AboveGrass = 2;

    private readonly Vector3 position;
    private readonly int start;
    private readonly List<Ball.SimulatedBallData> path;
    private readonly bool isCloseFielder;
    private readonly bool isFastCloseCatch;
    private readonly FielderType type;
    private readonly float slowness;
    private readonly float reaction;

    /// <inheritdoc cref="FieldingManager.GetClosestIntersectionData"/>
    public Interception(Vector3 position, int start, List<Ball.SimulatedBallData> path, bool isCloseFielder, FielderType type, Vector3 striker)
    {
        (this.position, this.start, this.path, this.isCloseFielder, this.type) = (position, start, path, isCloseFielder, type);
        isFastCloseCatch = isCloseFielder && path[start].vel.Length() >= FastBall;
        slowness = IsFastToSlip(start) ? SlipSlowness : 0;
        reaction = MathUtilities.GetDistanceExcludingYAxis(path[start].pos, striker) > FielderControllerBase.kCloseRange ? 0 : ReactionTime;
    }

    /// <summary>
    /// Finds the meeting point. A fielder who beats the ball to its first bounce or to his nearest sample searches back along the
    /// path for a chest-high catch; a late one searches forward until he can reach it.
    /// </summary>
    public FieldingManager.IntersectionInfo Find(int firstBounce)
    {
        var lastCatch = firstBounce - AboveGrass;
        if (!isCloseFielder && lastCatch > 0 && Late(lastCatch) is > 0 and <= DivingCatch && !IsPastRope(lastCatch))
        {
            return Meet(lastCatch);
        }
        var isUnderBounce = !isFastCloseCatch && Run(firstBounce) <= path[firstBounce].time && !IsPastRope(firstBounce);
        var from = isUnderBounce ? firstBounce : start;
        // A close catcher needs no reaction time; everyone else does.
        var late = isFastCloseCatch ? Run(start) - path[start].time : Late(from);
        var mustRunOn = late > 0 || type is FielderType.ShortLeg or FielderType.SillyPoint || path[from].pos.Y >= HighestTake || IsFastToSlip(from);
        return (mustRunOn ? RunOn(from) : LookBack(from)) ?? Meet(path[start].pos.Y > HighestTake ? path.Count - 1 : start);
    }

    private FieldingManager.IntersectionInfo? RunOn(int from)
    {
        for (var i = from; i < path.Count; i++)
        {
            if ((path[i].pos.Y < HighestTake && Late(i) <= 0) || IsPastRope(i))
            {
                return Meet(i);
            }
        }
        return null;
    }

    private FieldingManager.IntersectionInfo? LookBack(int from)
    {
        if (Run(from) == path[from].time)
        {
            return Meet(from);
        }
        for (var i = from; i >= 1; i--)
        {
            var (height, late) = (path[i].pos.Y, Late(i));
            if (late <= 0 && (isFastCloseCatch ? height <= HighestTake : height is >= LowestEasyTake and <= HighestEasyTake))
            {
                return Meet(i);
            }
            if (late > 0 || height > HighestTake)
            {
                // Any further back is too early or out of reach, so use the last sample that worked.
                return i == from ? null : Meet(i + 1, late);
            }
        }
        return from < 1 ? null : Meet(1);
    }

    private FieldingManager.IntersectionInfo Meet(int at, float? late = null) =>
        new() { index = at, timeDiff = late ?? Late(at), isIntersectionAtBoundary = IsPastRope(at) };

    /// <summary>Seconds the fielder arrives after the ball; negative if he is early.</summary>
    private float Late(int at) => reaction + Run(at) - path[at].time;

    /// <summary>Seconds to run to a sample. Slips are slow off the mark, but the penalty is capped.</summary>
    private float Run(int at)
    {
        const float speed = FielderControllerBase.kDefaultRunningSpeed;
        var time = MathUtilities.GetTimeTakenToTravel(position, path[at].pos, speed, 0, 0);
        return time + MathF.Min(LongestSlipDelay, (time * speed / (speed - slowness)) - time);
    }

    private bool IsFastToSlip(int at) => type is FielderType.Slip1 or FielderType.Slip2 && path[at].vel.Length() > FastBall;

    private bool IsPastRope(int at) => GroundPlan.IsPastRope(path[at].pos);
}
