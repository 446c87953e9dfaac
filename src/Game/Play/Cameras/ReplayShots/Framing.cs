namespace Sulvaret.Game;

/// <param name="Aim">The point at the centre of the frame.</param>
/// <param name="Room">The height of the frame at that point, in metres.</param>
internal readonly record struct Framing(Vector3 Aim, float Room)
{
    /// <summary>Metres to aim lower in a wicket replay, where the batsman's name covers the bottom of the screen.</summary>
    public const float AboveCaption = 0.25f;

    private const float Margin = 1.35f;

    /// <summary>Keeps two points in the frame, however different their distances from the camera.</summary>
    /// <param name="leastRoom">Measured at the distance of <paramref name="subject"/>.</param>
    public static Framing Both(Vector3 eye, Vector3 subject, Vector3 other, float leastRoom)
    {
        var distance = Vector3.Distance(eye, subject);
        var (first, second) = ((subject - eye) / distance, Vector3.Normalize(other - eye));
        return new Framing(
            eye + (Vector3.Normalize(first + second) * distance),
            MathF.Max(leastRoom, Vector3.Distance(first, second) * distance * Margin));
    }
}
