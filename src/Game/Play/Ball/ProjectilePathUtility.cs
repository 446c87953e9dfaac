using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Projectile integration shared by the field flight, its prediction and the wagon wheel.</summary>
public static class ProjectilePathUtility
{
    private const float SlowestSidewaysSpeed = 0.01f;

    /// <param name="deltaTimeCount">Number of steps, rounded up.</param>
    /// <param name="dt">Step length in seconds; 0 uses the current physics step length.</param>
    public static (Vector3 Position, Vector3 Velocity) CalculateNewPos(
        Vector3 x, Vector3 v, Vector3 a, float drag, float deltaTimeCount, float dt)
    {
        if (dt == 0)
        {
            dt = World.Current.Clock.PhysicsStepLength;
        }
        var kept = MathF.Max(0, 1 - (dt * drag));
        for (var i = 0; i < deltaTimeCount; i++)
        {
            v = kept * (v + (a * dt));
            x += (v * dt) + (0.5f * dt * dt * a);
        }
        return (x, v);
    }

    /// <summary>Predicts a body's path from its current position.</summary>
    public static List<Vector3> CalculateMovement(
        Body rigidbody, int stepCount, float timeBetweenStep, Vector3 addedSpeed, Vector3 addedForce, float radius, float bounceFactor)
    {
        var isFalling = rigidbody is { UsesGravity: true, IsKinematic: false };
        return CalculateMovement(
            rigidbody.Transform.Position, rigidbody.IsKinematic ? Vector3.Zero : rigidbody.Velocity,
            isFalling ? new Vector3(0, -9.8f, 0) : Vector3.Zero, stepCount, timeBetweenStep,
            addedSpeed, addedForce, rigidbody.Mass, rigidbody.Drag, radius, bounceFactor);
    }

    /// <summary>
    /// The points of a bouncing flight, until the ball has no sideways speed left or <paramref name="stepCount"/> is reached.
    /// </summary>
    public static List<Vector3> CalculateMovement(
        Vector3 initialposition, Vector3 velocity, Vector3 acc, int stepCount, float timeBetweenStep,
        Vector3 addedSpeed, Vector3 addedForce, float mass, float drag, float radius, float bounceFactor)
    {
        var step = World.Current.Clock.PhysicsStepLength;
        var v = velocity + addedSpeed + (addedForce / mass * step);
        var x = initialposition;
        var path = new List<Vector3>(stepCount);
        while (MathF.Abs(v.X) > SlowestSidewaysSpeed && path.Count < stepCount)
        {
            if (x.Y <= radius)
            {
                v.Y *= -bounceFactor;
                x.Y = radius;
            }
            (x, v) = CalculateNewPos(x, v, acc, drag, timeBetweenStep, step);
            path.Add(x);
        }
        return path;
    }
}
