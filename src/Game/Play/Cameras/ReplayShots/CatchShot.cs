namespace Sulvaret.Game;

/// <summary>The catcher, seen from in front at the moment of the catch so that his body never hides the ball.</summary>
internal sealed class CatchShot : IReplayShot
{
    private const float Room = 3.9f;
    private const float Distance = 9;
    private const float Height = 1.5f;

    /// <summary>Degrees from the direction the catcher faces, best first. From dead ahead, the ball would fly through the camera.</summary>
    private static readonly float[] Angles = [30, -30, 55, -55];

    private readonly Transform catcher;
    private readonly float height;

    public CatchShot(ReplayData record, RecordedCatch taken)
    {
        var hands = record.catchPoint;
        catcher = taken.Catcher;
        height = MathF.Max(1.2f, hands.Y * 0.6f) - Framing.AboveCaption;
        var run = (hands - catcher.Position) with { Y = 0 };
        var heading = run.Length() > 3 ? Vector3.Normalize(run) : Vector3.Zero;
        Place = Angles.Select(angle => hands with { Y = Height } + (GroundPlan.Outward(taken.Facing + angle) * Distance)).MinBy(place =>
            taken.Players.Obstruction(place, hands, except: catcher)
            + (GroundPlan.IsPastRope(place) ? 1 : 0)
            // Other things being equal, prefer a view that the fielder runs towards.
            - (0.1f * Vector3.Dot(heading, place - hands) / Distance));
    }

    public Vector3 Place { get; }

    public Framing Frame(Vector3 ball) => new(catcher.Position with { Y = height }, Room);
}
