using Sulvaret.Game;
using static Sulvaret.FigureMaker.Shapes;
using static Sulvaret.Game.Ease;

namespace Sulvaret.FigureMaker;

/// <summary>
/// A head and its moving parts: the eyes, the upper eyelids and an open mouth that stays hidden under the skin until
/// needed.
/// </summary>
internal static class Heads
{
    private const float EyeRadius = 0.0122f;
    private const float LidRadius = 0.0128f;

    // The height of the line between the lips, at its centre.
    private const float Mouth = 1.6468f;

    public static Part[] Parts(HeadShape shape) =>
    [
        new("head", shape.Distance, new(-0.11f, 1.46f, -0.13f), new(0.11f, 1.85f, 0.16f), 0.0027f, 1100)
        {
            Picture = KitAtlas.Face, IsFront = static (facing, place) => place.Z > 0 && facing.Z > MathF.Abs(facing.X) * 0.8f,
            Weights = Weights.Head, Gloss = 0.22f, Softness = 0.003f, Shade = 0.4f, NearDetail = 1.9f,
            IsHidden = static point => Clothes.Shirt(point) < -0.02f && !Clothes.IsInsideCollar(point),
        },
        Eye(-1),
        Eye(1),
        Lid(-1),
        Lid(1),
        InMouth("mouth", shape, 0.0016f, 0.0135f, new Vector3(0.035f, 0.008f, 0.008f)),
        InMouth("teeth", shape, 0.0024f, 0.0062f, new Vector3(0.72f, 0.68f, 0.60f)),
    ];

    private static Vector3 EyeAt(int side) => new(side * Expression.EyeAside, Expression.EyeHeight, Expression.EyeAhead);

    private static Part Eye(int side)
    {
        var middle = EyeAt(side);
        return new("eye", point => (point - middle).Length() - EyeRadius, middle - new Vector3(0.015f), middle + new Vector3(0.015f), 0.002f, 60)
        {
            Picture = (point, _) => KitAtlas.Eye(point - middle), Weights = Weights.All((Bone)(side < 0 ? FaceBone.LeftEye : FaceBone.RightEye)),
            IsHidden = point => point.Z < middle.Z + 0.003f, Gloss = 0.5f, Shade = 0, NearDetail = 1,
        };
    }

    private static Part Lid(int side)
    {
        var middle = EyeAt(side);
        return new("lid", point => (point - middle).Length() - LidRadius, middle - new Vector3(0.016f), middle + new Vector3(0.016f), 0.002f, 60)
        {
            Picture = static (point, _) => KitAtlas.Face(point, isFront: true), Weights = Weights.All((Bone)FaceBone.Lids),
            // The lid rests above the eye, hidden by the brow until it closes.
            IsHidden = point => MathF.Atan2(point.Y - middle.Y, point.Z - middle.Z) is < 0.44f or > 1.7f, Gloss = 0.22f, Shade = 0, NearDetail = 1,
        };
    }

    /// <param name="above">Metres above the skin of the closed mouth.</param>
    /// <param name="height">Measured down from the upper lip.</param>
    private static Part InMouth(string name, HeadShape shape, float above, float height, Vector3 color)
    {
        return new(name, Distance, new(-0.03f, 1.62f, 0.05f), new(0.03f, 1.665f, 0.105f), 0.0016f, 44)
        {
            Picture = static (_, _) => KitAtlas.Of(KitAtlas.Swatch.White), Color = _ => color, Weights = Weights.All((Bone)FaceBone.Mouth),
            IsHidden = point => shape.Distance(point) < above - 0.0012f, Gloss = 0.1f, Shade = 0, NearDetail = 1,
        };

        float Distance(Vector3 point)
        {
            var top = Mouth + 0.0008f + (point.X * point.X * 7);
            var narrower = 1 - (point.X * point.X / (0.0235f * 0.0235f));
            var outline = MathF.Max(point.Y - top, top - (height * narrower) - point.Y);
            return SmoothMax(MathF.Abs(shape.Distance(point) - above + 0.003f) - 0.003f, outline, 0.0008f);
        }
    }
}
