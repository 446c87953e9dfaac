using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

// A ball that passes the bat so closely that nobody can be sure whether it touched: keeper and slips appeal for it.
public partial class Ball
{
    /// <summary>How often such a ball did touch.</summary>
    private const float ShareOfTouches = 0.4f;

    /// <summary>How often the umpire hears right.</summary>
    private const float ShareHeardRight = 0.8f;

    // Metres: the most that a ball is led aside for it, and what is seen between bat and ball.
    private const float MostLedAside = 0.16f;
    private const float WidestGap = 0.05f;
    private const float LeastGap = 0.015f;

    /// <summary>Metres from the ball's middle: nearer to a pad nobody could tell what was touched.</summary>
    private const float ClearOfPads = 0.12f;

    // Seconds on the way past the bat, and between two looks.
    private const float PastBat = 0.06f;
    private const float Look = 0.001f;

    /// <summary>
    /// Leads the ball past the edge that it comes nearest to, with or without a touch; from here on bat and ball show the truth.
    /// </summary>
    /// <returns>False when it comes too full at the blade to be led past it, or a pad is in its way.</returns>
    private bool PassEdge()
    {
        var (bat, ball) = FindCrossing();
        var local = bat.ToLocal(ball);
        var touches = World.Random.Chance(ShareOfTouches);
        var gap = touches ? -BallModel.Radius * 0.3f : World.Random.Range(LeastGap, WidestGap);
        var aside = EdgeDetection.Blade.X + BallModel.Radius + gap;
        var wanted = new Vector3(local.X < 0 ? -aside : aside, local.Y, Math.Clamp(local.Z, -EdgeDetection.Blade.Z / 2, EdgeDetection.Blade.Z));
        var way = bat.ToWorld(wanted) - ball;
        if (way.Length() > MostLedAside || Batsmen.DistanceToPads(ball + way) < ClearOfPads)
        {
            return false;
        }
        m_RigidBody.Teleport(Transform.Position + way);
        m_BatCollisionType = EdgeDetection.SideOf(local.X, !Batsmen.IsStrikerRightHanded);
        mb_IsEdgeOutOriginalDecision = World.Random.Chance(ShareHeardRight) == touches;
        if (touches)
        {
            Sounds.PlaySoundWithFileName("edge");
        }
        return true;
    }

    /// <summary>Bat and ball in the moment in which the ball crosses the blade's plane.</summary>
    private (Pose Bat, Vector3 Ball) FindCrossing()
    {
        var (start, velocity) = (Transform.Position, FlightVelocity);
        var nearest = (Batsmen.BatAfter(0), start);
        var depth = float.PositiveInfinity;
        for (var time = 0f; time < PastBat; time += Look)
        {
            var (bat, ball) = (Batsmen.BatAfter(time), start + (velocity * time));
            if (MathF.Abs(bat.ToLocal(ball).Y) is var now && now < depth)
            {
                (nearest, depth) = ((bat, ball), now);
            }
        }
        return nearest;
    }
}
