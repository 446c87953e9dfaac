using static Sulvaret.Game.Ease;

namespace Sulvaret.Game;

/// <summary>
/// Defines where hair and beard grow. The hair meshes start just inside these lines and painted hair fades out across them, so neither
/// shows a hard edge.
/// </summary>
internal static class Hairline
{
    /// <summary>Degrees round the head from the nose, and the height above which hair grows: brow, temple, sideburn, over the ear, nape.</summary>
    private static readonly (float Angle, float Height)[] Line =
    [
        (0, 1.7820f), (20, 1.7845f), (36, 1.7900f), (48, 1.7810f), (59, 1.7520f), (68, 1.7120f), (75, 1.6860f), (83, 1.6850f),
        (89, 1.7200f), (98, 1.7350f), (112, 1.7250f), (122, 1.6850f), (135, 1.6560f), (180, 1.6480f),
    ];

    /// <summary>Signed distance from the hairline in metres; negative on bare skin.</summary>
    public static float Inside(Vector3 point)
    {
        const float radius = 0.085f;
        var angle = MathF.Atan2(MathF.Abs(point.X), point.Z + 0.010f) / Frame.ToRadians;
        var i = 1;
        while (i < Line.Length - 1 && angle > Line[i].Angle)
        {
            i++;
        }
        var (from, to) = (Line[i - 1], Line[i]);
        var steepness = (to.Height - from.Height) / ((to.Angle - from.Angle) * Frame.ToRadians * radius);
        return (point.Y - Mix(from.Height, to.Height, Smooth(from.Angle, to.Angle, angle))) / MathF.Sqrt(1 + (steepness * steepness));
    }

    /// <summary>Metres from the edge of a full beard.</summary>
    public static float InsideBeard(Vector3 point)
    {
        var x = MathF.Abs(point.X);
        var cheek = Mix(1.700f, 1.6675f, Smooth(0.008f, 0.066f, point.Z)) - point.Y;
        var throat = point.Y - 1.600f - (0.55f * MathF.Max(0, 0.070f - point.Z));
        var lips = (float.Hypot(x / 0.0265f, (point.Y - 1.6465f) / 0.0100f) - 1) * 0.0100f;
        return MathF.Min(MathF.Min(cheek, throat), MathF.Min(lips, point.Z - 0.004f));
    }

    /// <summary>The point on the skull at these coordinates in the front view.</summary>
    public static Vector3 FromFront(float x, float y) => new(x, y, -0.008f + (0.097f * Round(x / 0.0755f, (y - 1.738f) / 0.092f)));

    /// <summary>The point on the skull at these coordinates in the side view.</summary>
    public static Vector3 FromSide(float z, float y) => new(0.0755f * Round((z + 0.008f) / 0.097f, (y - 1.738f) / 0.092f), y, z);

    // Below its centre the head continues straight down to the jaw instead of curving in.
    private static float Round(float across, float up) => MathF.Sqrt(MathF.Max(0.02f, 1 - (across * across) - (up > 0 ? up * up : 0)));
}
