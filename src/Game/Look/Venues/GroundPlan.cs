namespace Sulvaret.Game;

/// <summary>
/// The dimensions shared by all grounds, in metres. Positions are given as a heading (0 is +z, 90 is +x) and a distance outside the rope.
/// </summary>
public static class GroundPlan
{
    public const float Rope = Defines.kMaxBoundaryRadius;
    public const float Boards = 85;
    public const float InnerCircle = Defines.k30YardCircleDistance;
    public const float PitchLength = 20.12f;
    public const float Crease = 8.84f;
    public const float Stumps = PitchLength / 2;

    public const float SightScreenHalfAngle = 5.4f;
    public const float SightScreenTop = 6;

    private const float ToRadians = MathF.PI / 180;

    /// <summary>The horizontal distance from the centre of the pitch, in metres.</summary>
    public static float FromMiddle(Vector3 place) => MathUtilities.GetDistanceExcludingYAxis(place, Vector3.Zero);

    public static bool IsPastRope(Vector3 place) => FromMiddle(place) >= Rope;

    /// <summary>Degrees from the centre of the nearer sight screen. There is one behind each end of the pitch.</summary>
    public static float FromSightScreen(float heading) => MathF.Abs((((heading + 360) % 180) + 90) % 180 - 90);

    public static Vector3 Place(float heading, float offset, float height = 0) =>
        (Outward(heading) * (Rope + offset)) + new Vector3(0, height, 0);

    public static Vector3 Outward(float heading)
    {
        var (sin, cos) = MathF.SinCos(heading * ToRadians);
        return new Vector3(sin, 0, cos);
    }

    /// <summary>The right vector when facing this heading.</summary>
    public static Vector3 Right(float heading)
    {
        var (sin, cos) = MathF.SinCos(heading * ToRadians);
        return new Vector3(cos, 0, -sin);
    }

    /// <summary>The length in metres of an arc around the field.</summary>
    public static float ArcLength(float degrees, float offset) => degrees * ToRadians * (Rope + offset);
}
