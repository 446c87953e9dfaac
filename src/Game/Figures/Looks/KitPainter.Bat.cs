/*
 * Fills the bat's area of a player's picture, from SwatchColumn to the right edge and from
 * BladeTop down, writing each pixel through Set. A pixel is first placed on the bat by its
 * distance down and across; the top is grip, and below it the local BladeAt gives sticker or wood.
 * The owner number alone picks the design, so the same number gives the same bat.
 */
using static Sulvaret.Game.Ease;
using static Sulvaret.Game.KitAtlas;

namespace Sulvaret.Game;

/// <summary>Every player has his own bat: wood, grip and the stickers of one of a few invented makers.</summary>
internal static partial class KitPainter
{
    private const float GripEnd = 0.235f;

    private static readonly (Vector3 Bold, Vector3 Light, float Slant)[] Stickers =
    [
        (new(0.75f, 0.03f, 0.03f), new(0.02f, 0.02f, 0.025f), 0.9f),
        (new(0.02f, 0.10f, 0.55f), new(0.90f, 0.45f, 0.02f), -0.9f),
        (new(0.01f, 0.30f, 0.12f), new(0.85f, 0.75f, 0.10f), 2.2f),
        (new(0.02f, 0.02f, 0.025f), new(0.85f, 0.60f, 0.08f), 0),
        (new(0.40f, 0.02f, 0.30f), new(0.10f, 0.65f, 0.75f), -2.2f),
        (new(0.90f, 0.25f, 0.01f), new(0.90f, 0.90f, 0.88f), 0.4f),
    ];

    private static readonly Vector3[] Grips =
        [new(0.55f, 0.02f, 0.02f), new(0.02f, 0.02f, 0.025f), new(0.85f, 0.85f, 0.82f), new(0.02f, 0.12f, 0.60f), new(0.75f, 0.42f, 0.02f), new(0.03f, 0.35f, 0.12f)];

    /// <param name="owner">Any number that stays with the player.</param>
    public static void PaintBat(int owner, Span<byte> pixels)
    {
        // The owner must not be negative, or the index is too. Five numbers in a row share a grip
        // while the sticker changes: owner 7 gets sticker 1 and grip 1.
        var (sticker, grip) = (Stickers[owner % Stickers.Length], Grips[owner / 5 % Grips.Length]);
        var wood = Vector3.Lerp(new Vector3(0.80f, 0.64f, 0.42f), new Vector3(0.66f, 0.47f, 0.27f), owner * 0.37f % 1);
        for (var y = BladeTop; y < Height; y++)
        {
            for (var x = SwatchColumn; x < Width; x++)
            {
                var down = (y - BladeTop + 0.5f) / (Height - BladeTop) * BladeLength;
                var across = (((x - SwatchColumn + 0.5f) / (Width - SwatchColumn)) - 0.5f) * BladeSpan;
                Set(pixels, x, y, down < GripEnd ? grip * (0.8f + (0.2f * MathF.Sin(down * 420))) : BladeAt(across, down));
            }
        }

        Vector3 BladeAt(float across, float down)
        {
            if (down is > 0.30f and < 0.50f && MathF.Abs(across) < 0.042f)
            {
                // The remainder is the signed distance to the nearest band centre, at most 0.05.
                // In mid-blade, 0.42 down gives 0.02 and is bold, 0.45 gives 0.05 and is light.
                // Slant bends the bands into a V, and 0 leaves them level.
                var band = MathF.IEEERemainder(down - 0.40f + (MathF.Abs(across) * sticker.Slant), 0.10f);
                return MathF.Abs(band) < 0.022f ? sticker.Bold : sticker.Light;
            }
            var grain = 1 + (0.05f * MathF.Sin((across * 900) + MathF.Sin(down * 9)));
            // Marks of the ball where it is meant to hit.
            var worn = 0.14f * Smooth(0.09f, 0.02f, MathF.Abs(down - 0.63f)) * Smooth(0.045f, 0.01f, MathF.Abs(across));
            return wood * (grain - worn);
        }
    }
}
