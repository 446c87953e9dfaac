using System.Numerics;

namespace Sulvaret.Game.Tests.Ball;

public sealed class BallPathTests
{
    private const float Step = 0.0088f;

    private static BallPath Hit(float speed, float lift, bool hasLift = true)
    {
        var (up, along) = MathF.SinCos(lift * MathF.PI / 180);
        var start = new BallPath.Start(
            new Vector3(0, 0.6f, 8), new Vector3(0, up, -along) * speed, new Vector3(0, -9.81f, 0), 0.05f, 0.2f, hasLift);
        return BallPath.Foresee(start, Step);
    }

    private static float FromCentre(Vector3 at) => MathF.Sqrt((at.X * at.X) + (at.Z * at.Z));

    [Fact]
    public void A_ball_that_stops_inside_the_rope_comes_to_rest_long_before_the_samples_run_out()
    {
        var path = Hit(speed: 9, lift: 0);

        var last = path.simulatedData[^1];
        Assert.True(path.simulatedData.Count < 4000, $"{path.simulatedData.Count} samples");
        Assert.InRange(last.vel.Length(), 0, 0.1f);
        Assert.Equal(0.05f, last.pos.Y, 0.002f);
        Assert.Equal(Vector3.Zero, path.BoundaryPoint);
    }

    [Theory]
    // Over the rope after a bounce: the path ends at the boards.
    [InlineData(30, 8, false, 84, 87)]
    // Over the boards on the full: the path continues to where it lands.
    [InlineData(42, 30, true, 88, 121)]
    // Out of the ground: the last point in the air counts as the landing.
    [InlineData(60, 35, true, 120, 123)]
    public void A_ball_past_the_rope_reports_where_it_lands_and_where_it_passes_the_boards(
        float speed, float lift, bool isSix, float nearest, float farthest)
    {
        var path = Hit(speed, lift);

        Assert.Equal(isSix, FromCentre(path.FirstBounce) >= Defines.kMaxBoundaryRadius);
        Assert.InRange(FromCentre(path.BoundaryPoint), Defines.kMaxBoundaryHoardingRadius, 86);
        Assert.InRange(isSix ? FromCentre(path.FirstBounce) : FromCentre(path.simulatedData[^1].pos), nearest, farthest);
    }

    [Fact]
    public void A_ball_off_the_body_bounces_lower()
    {
        static float HighestAfterBounce(BallPath path) =>
            path.simulatedData.Skip(path.firstBounceIndex + 1).Max(sample => sample.pos.Y);

        Assert.True(HighestAfterBounce(Hit(20, 20)) > HighestAfterBounce(Hit(20, 20, hasLift: false)) + 0.1f);
    }
}
