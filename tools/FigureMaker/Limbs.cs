using Sulvaret.Game;
using static Sulvaret.FigureMaker.Shapes;
using static Sulvaret.Game.Ease;

namespace Sulvaret.FigureMaker;

/// <summary>Arms and hands, bare or gloved.</summary>
internal static class Limbs
{
    public static float Arms(Vector3 point)
    {
        var side = point.X > 0 ? 1 : -1;
        var shoulder = Skeleton.Joints[Skeleton.Collar(side) + 1];
        var along = Skeleton.ArmDirection(side);
        Vector3 At(float distance, float ahead = 0) => shoulder + (along * distance) + new Vector3(0, 0, ahead);
        var upper = SmoothMin(
            Rod(point, At(0.05f), At(0.26f), 0.054f, 0.043f), Ellipsoid(point, At(0.17f, 0.018f), new Vector3(0.045f, 0.07f, 0.04f)), 0.03f);
        var lower = SmoothMin(
            Rod(point, At(0.27f), At(0.35f, 0.004f), 0.044f, 0.050f), Rod(point, At(0.35f, 0.004f), At(0.55f), 0.050f, 0.0285f), 0.02f);
        return SmoothMin(upper, lower, 0.03f);
    }

    /// <summary>Converts a point to hand space: along the hand, towards the thumb and out of the palm.</summary>
    public static Vector3 InHand(Vector3 point, int side)
    {
        point -= Skeleton.Joints[Skeleton.Hand(side)];
        return new Vector3(Vector3.Dot(point, Skeleton.ArmDirection(side)), point.Z, Vector3.Dot(point, Skeleton.PalmDirection(side)));
    }

    /// <param name="padding">Thickness of the glove.</param>
    public static float Hand(Vector3 point, int side, float padding)
    {
        var at = InHand(point, side);
        var hand = Rod(at, new Vector3(-0.03f, 0, 0), new Vector3(0.02f, 0, 0), 0.0295f + padding, 0.027f + padding);
        var palm = new Vector3(0.043f, 0.040f + (padding * 0.7f), 0.0145f + padding);
        hand = SmoothMin(hand, RoundBox(at, new Vector3(0.055f, 0, 0), palm, 0.0135f + (padding * 0.9f)), 0.02f);
        ReadOnlySpan<float> lengths = [0.078f, 0.086f, 0.080f, 0.062f];
        for (var i = 0; i < 4; i++)
        {
            var across = (0.0305f - (0.0203f * i)) * (1 + (padding * 16));
            var (root, middle, tip) = (
                new Vector3(0.088f, across, 0), new Vector3(0.130f, across * 1.02f, 0.004f),
                new Vector3(0.088f + lengths[i], across * 1.03f, 0.014f));
            var finger = MathF.Min(
                Rod(at, root, middle, 0.0105f + padding, 0.0098f + padding), Rod(at, middle, tip, 0.0098f + padding, 0.0078f + padding));
            hand = SmoothMin(hand, finger, 0.006f);
        }
        var thumb = MathF.Min(
            Rod(at, new Vector3(0.015f, 0.022f, 0.006f), new Vector3(0.055f, 0.048f, 0.014f), 0.0155f + padding, 0.0125f + padding),
            Rod(at, new Vector3(0.055f, 0.048f, 0.014f), new Vector3(0.088f, 0.056f, 0.020f), 0.0125f + padding, 0.0092f + padding));
        return SmoothMin(hand, thumb, 0.015f);
    }

    public static float Cuff(Vector3 point, int side)
    {
        var wrist = Skeleton.Joints[Skeleton.Hand(side)];
        var along = Skeleton.ArmDirection(side);
        var cone = Rod(point, wrist - (along * 0.10f), wrist + (along * 0.02f), 0.047f, 0.036f);
        return SmoothMax(cone, MathF.Abs(Vector3.Dot(point - wrist, along) + 0.03f) - 0.045f, 0.01f);
    }
}
