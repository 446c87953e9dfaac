using static Sulvaret.Game.Shapes;

namespace Sulvaret.FigureMaker;

/// <summary>A face; skull and neck are everybody's, so that caps, helmets and hair fit all.</summary>
/// <param name="Jaw">Width of the jaw, 1 the usual; likewise the others.</param>
internal sealed record HeadShape(float Jaw = 1, float Chin = 1, float Nose = 1, float NoseWidth = 1, float Lips = 1, float Cheeks = 1, float Ears = 1)
{
    /// <summary>In the order of the faces that players have.</summary>
    public static readonly HeadShape[] All =
    [
        new(),
        new(Jaw: 1.08f, Chin: 1.15f, Nose: 0.92f, NoseWidth: 1.18f, Lips: 1.25f, Cheeks: 1.04f, Ears: 0.92f),
        new(Jaw: 0.90f, Chin: 0.92f, Nose: 1.14f, NoseWidth: 0.92f, Lips: 0.85f, Cheeks: 0.95f, Ears: 1.08f),
        new(Jaw: 1.13f, Chin: 1.05f, Nose: 1.04f, NoseWidth: 1.06f, Lips: 0.95f, Cheeks: 1.08f),
        new(Jaw: 0.97f, Chin: 1.22f, Nose: 1.20f, NoseWidth: 1.08f, Lips: 1.05f, Cheeks: 0.98f, Ears: 1.1f),
    ];

    public float Distance(Vector3 point)
    {
        point.X = MathF.Abs(point.X);
        var head = Ellipsoid(point, new Vector3(0, 1.738f, -0.008f), new Vector3(0.0755f, 0.092f, 0.097f));
        var face = new Vector3(0.055f * (0.5f + (Jaw / 2)), 0.080f, 0.062f);
        head = SmoothMin(head, Ellipsoid(point, new Vector3(0, 1.683f, 0.030f), face), 0.03f);
        var (angle, chin) = (new Vector3(0.043f * Jaw, 1.656f, 0.008f), new Vector3(0.013f * Jaw, 1.617f, 0.066f));
        head = SmoothMin(head, Rod(point, angle, chin, 0.018f, 0.016f), 0.026f);
        head = SmoothMin(head, Ellipsoid(point, new Vector3(0, 1.611f, 0.074f), new Vector3(0.021f * Chin, 0.015f * Chin, 0.017f)), 0.02f);
        head = SmoothMin(head, Ellipsoid(point, new Vector3(0.043f * Cheeks, 1.687f, 0.066f), new Vector3(0.022f, 0.016f, 0.018f)), 0.025f);
        head = SmoothMin(head, Rod(point, new Vector3(0.008f, 1.727f, 0.088f), new Vector3(0.040f, 1.729f, 0.070f), 0.010f, 0.009f), 0.018f);
        head = SmoothMax(head, -Ellipsoid(point, new Vector3(0.032f, 1.708f, 0.097f), new Vector3(0.019f, 0.012f, 0.016f)), 0.016f);
        head = SmoothMin(head, Ellipsoid(point, new Vector3(0.0315f, 1.7075f, 0.0755f), new Vector3(0.0135f, 0.0125f, 0.0125f)), 0.004f);
        var tip = new Vector3(0, 1.678f, 0.091f + (0.021f * Nose));
        head = SmoothMin(head, Rod(point, new Vector3(0, 1.718f, 0.091f), tip, 0.0075f, 0.0105f * NoseWidth), 0.012f);
        var nostril = new Vector3(0.0125f * NoseWidth, 1.673f, 0.079f + (0.020f * Nose));
        head = SmoothMin(head, Ellipsoid(point, nostril, new Vector3(0.009f * NoseWidth, 0.008f, 0.011f)), 0.007f);
        head = SmoothMin(head, Ellipsoid(point, new Vector3(0, 1.652f, 0.0865f), new Vector3(0.027f, 0.006f * Lips, 0.010f)), 0.010f);
        head = SmoothMin(head, Ellipsoid(point, new Vector3(0, 1.6415f, 0.0845f), new Vector3(0.020f, 0.006f * Lips, 0.011f)), 0.008f);
        head = SmoothMin(head, Ellipsoid(point, new Vector3(0.0765f, 1.704f, -0.014f), new Vector3(0.0095f, 0.027f * Ears, 0.017f * Ears)), 0.004f);
        return SmoothMin(head, Rod(point, new Vector3(0, 1.49f, -0.022f), new Vector3(0, 1.64f, -0.014f), 0.060f, 0.054f), 0.026f);
    }
}
