namespace Sulvaret.Game;

/// <summary>
/// Where the feet are planted during a clip. If the object turns or shifts slightly, they stay put until the difference is worth a step.
/// </summary>
internal sealed class Footing
{
    private const float Farthest = 0.07f;
    private const float WidestTurn = 22;

    // One step at a time.
    private const float StepTime = 0.3f;

    private Vector3 place;
    private float heading;
    private float stood;

    public void MoveTo((Vector3 Place, float Heading) footing) => (place, heading, stood) = (footing.Place, footing.Heading, 0);

    /// <summary>True if it is time to step to the new footing.</summary>
    public bool IsLeft((Vector3 Place, float Heading) footing, float seconds)
    {
        stood += seconds;
        return stood > StepTime
            && (Vector3.Distance(place, footing.Place) > Farthest || MathF.Abs(Ease.Near(heading - footing.Heading, 0)) > WidestTurn);
    }

    /// <summary>Moves a posture's feet to this footing.</summary>
    /// <param name="clip">The posture relative to its own origin.</param>
    public void Place(Span<float> clip, Span<float> posture)
    {
        PlaceFoot(Channels.LeftFoot, clip, posture);
        PlaceFoot(Channels.RightFoot, clip, posture);
    }

    private void PlaceFoot(int foot, Span<float> clip, Span<float> posture)
    {
        var (sin, cos) = MathF.SinCos(heading * Frame.ToRadians);
        posture[foot] = place.X + (clip[foot] * cos) + (clip[foot + 2] * sin);
        posture[foot + 2] = place.Z - (clip[foot] * sin) + (clip[foot + 2] * cos);
        posture[foot + 3] = clip[foot + 3] + heading;
    }
}
