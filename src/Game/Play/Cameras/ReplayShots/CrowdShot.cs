namespace Sulvaret.Game;

/// <summary>
/// Follows a ball down into the crowd and closes in as it arrives. If it comes down between two stands, the camera looks
/// across the gap so that the nearest full rows are behind it.
/// </summary>
internal sealed class CrowdShot : IReplayShot
{
    // Metres.
    private const float Room = 7;
    private const float Distance = 45;
    private const float FrontRows = GroundPlan.Rope + 13;
    private const float BackRows = GroundPlan.Rope + 40;
    private const float RayStep = 1.2f;

    /// <summary>Rows to keep in front of and behind the aim, so that it is never on the edge of a tier.</summary>
    private const int RowsAround = 5;

    /// <summary>The search stops at the first view in which spectators fill this fraction of the frame.</summary>
    private const float FullEnough = 0.85f;

    // Degrees to try, best first: shifts round the ground to find seats, and angles between the line of sight and the ball's heading.
    private static readonly float[] Shifts = [0, 2, -2, 4, -4, 7, -7, 12, -12, 24, -24];
    private static readonly float[] Angles = [20, -20, 45, -45];

    private readonly Vector3 seats;
    private readonly Vector3 landing;

    public CrowdShot(VenueLook venue, Vector3 landing)
    {
        this.landing = landing;
        var heading = Turn.Heading(landing);
        var isBehindScreen = GroundPlan.FromSightScreen(heading) < 2 * GroundPlan.SightScreenHalfAngle;
        var height = isBehindScreen ? MathF.Max(landing.Y, GroundPlan.SightScreenTop) + 8 : MathF.Max(4, landing.Y);
        (Place, seats) = (EyeAt(Angles[0]), landing + Vector3.UnitY);
        var best = float.MinValue;
        foreach (var shift in Shifts)
        {
            var outward = GroundPlan.Outward(heading + shift);
            var rows = venue.SeatsAmong((outward * GroundPlan.FromMiddle(landing)) with { Y = landing.Y }, RowsAround)
                ?? venue.SeatsAmong(outward * FrontRows, RowsAround);
            for (var i = 0; rows is { } aim && i < Angles.Length && best < FullEnough; i++)
            {
                var eye = EyeAt(Angles[i]);
                var framing = Framing.Both(eye, aim + Vector3.UnitY, landing, Room);
                // A wider view may hold more spectators, but the ball gets smaller.
                var penalty = 0.02f * (framing.Room - Room);
                if (1 - penalty > best && !GroundPlan.IsPastRope(eye) && CrowdShare(venue, eye, framing) - penalty is var score && score > best)
                {
                    (best, Place, seats) = (score, eye, aim + Vector3.UnitY);
                }
            }
        }

        Vector3 EyeAt(float angle) => (landing - (GroundPlan.Outward(heading + angle) * Distance)) with { Y = height };
    }

    public Vector3 Place { get; }

    /// <summary>Nothing stops the ball at the seats, so the camera must not follow it through them.</summary>
    public Framing Frame(Vector3 ball) => Framing.Both(Place, seats, ball.Y < landing.Y ? landing : ball, Room);

    /// <summary>The fraction of a grid of rays across the frame that end among spectators.</summary>
    private static float CrowdShare(VenueLook venue, Vector3 eye, Framing framing)
    {
        var right = GroundPlan.Right(Turn.Heading(framing.Aim - eye));
        var hits = 0;
        for (var column = -2; column <= 2; column++)
        {
            for (var row = -1; row <= 1; row++)
            {
                var point = framing.Aim + (((right * column) + (Vector3.UnitY * row)) * (0.37f * framing.Room));
                hits += EndsInCrowd(venue, eye, Vector3.Normalize(point - eye)) ? 1 : 0;
            }
        }
        return hits / 15f;
    }

    private static bool EndsInCrowd(VenueLook venue, Vector3 eye, Vector3 way)
    {
        const float headHeight = 1.3f;
        for (var point = eye; point.Y > 0 && GroundPlan.FromMiddle(point) is < BackRows and var radius; point += way * RayStep)
        {
            if (radius < GroundPlan.Boards)
            {
                // There is nothing to hit inside the boards.
                point += way * (RayStep * MathF.Floor((GroundPlan.Boards - radius) / RayStep));
                continue;
            }
            if (point.Y < GroundPlan.SightScreenTop && radius < GroundPlan.Boards + 3
                && GroundPlan.FromSightScreen(Turn.Heading(point)) < GroundPlan.SightScreenHalfAngle)
            {
                return false;
            }
            if (venue.SeatsAt(point) is > 0 and var height && point.Y < height + headHeight)
            {
                // A ray well below the seats has hit the wall of the stand.
                return point.Y > height - headHeight;
            }
        }
        return false;
    }
}
