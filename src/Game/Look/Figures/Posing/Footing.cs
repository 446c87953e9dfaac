namespace Sulvaret.Game;

/// <summary>
/// Where the feet of a man in a clip stand. His object may turn on the spot or be moved a little; his feet stay until that
/// is worth a step.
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

    /// <summary>Whether he should step to a new footing now.</summary>
    public bool IsLeft((Vector3 Place, float Heading) footing, float seconds)
    {
        stood += seconds;
        return stood > StepTime
            && (Vector3.Distance(place, footing.Place) > Farthest || MathF.Abs(Ease.Near(heading - footing.Heading, 0)) > WidestTurn);
    }

    /// <summary>Puts a posture's feet here.</summary>
    /// <param name="clip">The posture about its own origin.</param>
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
