namespace Sulvaret.Game;

/// <summary>Reconstructs a scoring shot's path, to where it was fielded or past the rope.</summary>
public static class ShotPath
{
    private const float BeyondRope = 85;
    private const float Step = 0.016f;
    private const float Drag = 0.2f;
    private const float Lift = 0.6f;
    private const float Ground = 0.05f;

    // The path is simulated in fine steps but drawn with fewer points.
    private const int StepsAPoint = 8;
    private const int MostSteps = 800;

    private static readonly Vector3 Gravity = new(0, -9.81f, 0);

    public static List<Vector3> Of(StatsManager.WagonWheelData shot)
    {
        var (place, velocity) = (shot.ballInitialPosition, shot.ballInitialVelocity);
        var end = shot.isBoundary ? BeyondRope : GroundPlan.FromMiddle(shot.ballFilderInteractionPoint);
        List<Vector3> points = [place];
        // Bounded, because the simulated ball may stop short of the recorded end point.
        for (var step = 1; step < MostSteps && GroundPlan.FromMiddle(place) <= end; step++)
        {
            if (place.Y < Ground)
            {
                velocity.Y *= -Lift;
                place.Y = Ground;
            }
            (place, velocity) = ProjectilePathUtility.CalculateNewPos(place, velocity, Gravity, Drag, 1, Step);
            if (step % StepsAPoint == 0)
            {
                points.Add(place);
            }
        }
        points.Add(place);
        return points;
    }
}
