using System.Numerics;
using static Sulvaret.Game.FielderController.FielderType;
using Sample = Sulvaret.Game.Ball.SimulatedBallData;

namespace Sulvaret.Game.Tests.Fielding;

public class InterceptionTests
{
    private static readonly Vector3 Bat = new(0, 0.7f, 9);
    private static readonly Vector3 Stumps = new(0, 0, 10);

    /// <summary>A ball's path until it comes to rest, with small bounces and some drag.</summary>
    private static (List<Sample> Path, int FirstBounce) Hit(float speed, float lift, float heading)
    {
        var (place, velocity) = (Bat, Vector3.Transform(new Vector3(0, 0, speed), Engine.Scene.Turn.FromAngles(-lift, heading)));
        var path = new List<Sample>();
        var firstBounce = 0;
        for (var time = 0f; time < 12 && velocity.Length() > 0.1f; time += 0.01f)
        {
            path.Add(new Sample(place, velocity, time));
            velocity = (velocity + new Vector3(0, -9.81f * 0.01f, 0)) * 0.998f;
            place += velocity * 0.01f;
            if (place.Y < 0.05f)
            {
                firstBounce = firstBounce == 0 ? path.Count : firstBounce;
                place.Y = 0.05f;
                velocity.Y *= -0.4f;
                velocity *= 0.98f;
            }
        }
        return (path, firstBounce);
    }

    private static FieldingManager.IntersectionInfo Meet(
        Vector3 man, List<Sample> path, int firstBounce, FielderController.FielderType type = Cover3) =>
        FieldingManager.GetClosestIntersectionData(
            man, FieldingManager.GetPerfectIntersectionIndex(path, man), path, firstBounce,
            type is >= LegSlip1 and <= SillyPoint, type, Stumps);

    [Fact]
    public void A_fielder_under_the_ball_catches_it_at_chest_height()
    {
        var (path, firstBounce) = Hit(speed: 24, lift: 45, heading: 225);
        var landing = path[firstBounce].pos;
        var meeting = Meet(landing + new Vector3(3, 0, -4), path, firstBounce);

        Assert.InRange(meeting.index, 1, firstBounce - 1);
        Assert.InRange(path[meeting.index].pos.Y, 1, 1.6f);
        Assert.True(meeting.timeDiff <= 0);
    }

    [Theory]
    // A fielder who is a moment late dives and takes the catch; any later and the ball bounces first.
    [InlineData(0.03f, true)]
    [InlineData(0.2f, false)]
    public void A_fielder_who_is_just_late_dives_for_the_catch(float late, bool isCaught)
    {
        var (path, firstBounce) = Hit(speed: 22, lift: 45, heading: 225);
        var landing = path[firstBounce - 2];
        var outwards = Vector3.Normalize(landing.pos with { Y = 0 } - Bat with { Y = 0 });
        var man = (landing.pos with { Y = 0 }) + (outwards * 8 * (landing.time + late));
        var meeting = Meet(man, path, firstBounce);

        Assert.Equal(isCaught, meeting.index <= firstBounce);
    }

    [Theory]
    // A ball along the ground, 12 m to one side of cover. He cuts it off, in time and within reach.
    [InlineData(12)]
    [InlineData(22)]
    [InlineData(30)]
    public void A_fielder_cuts_off_a_passing_ball(float speed)
    {
        var (path, firstBounce) = Hit(speed, lift: 1, heading: 225);
        var man = new Vector3(-12, 0, -20);
        var meeting = Meet(man, path, firstBounce);
        var ball = path[meeting.index];
        var running = MathUtilities.GetDistanceExcludingYAxis(man, ball.pos) / 8;
        if (!meeting.isIntersectionAtBoundary)
        {
            Assert.InRange(ball.time - running, 0, 1);
            Assert.True(ball.pos.Y < 1.8f);
        }
        // He could not have reached the previous sample in time.
        var before = path[meeting.index - 1];
        Assert.True(0.5f + (MathUtilities.GetDistanceExcludingYAxis(man, before.pos) / 8) > before.time);
    }

    [Fact]
    public void The_chase_for_a_six_ends_at_the_rope()
    {
        var (path, firstBounce) = Hit(speed: 44, lift: 35, heading: 180);
        var meeting = Meet(new Vector3(0, 0, -30), path, firstBounce);
        Assert.True(meeting.isIntersectionAtBoundary);
        Assert.InRange(path[meeting.index].pos.Length(), 79.8f, 110);
    }
}
