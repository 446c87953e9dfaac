using System.Runtime.CompilerServices;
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

    /// <param name="chosen">If not null, overrides the player's own colours.</param>
    /// <param name="owner">Any number that is stable for the player.</param>
    [MethodImpl(Grain.Hot)]
    public static void PaintBat(BatLook? chosen, int owner, Span<byte> pixels)
    {
        var (sticker, grip) = (Stickers[owner % Stickers.Length], Grips[owner / 5 % Grips.Length]);
        if (chosen is not null)
        {
            (sticker, grip) = ((Light(chosen.Bold), Light(chosen.Light), sticker.Slant), Light(chosen.Grip));
        }
        var wood = Vector3.Lerp(new Vector3(0.80f, 0.64f, 0.42f), new Vector3(0.66f, 0.47f, 0.27f), owner * 0.37f % 1);
        for (var y = 0; y < Height - FaceSize; y++)
        {
            for (var x = 0; x < BladeWidth; x++)
            {
                var down = (y + 0.5f) / (Height - FaceSize) * BladeLength;
                var across = (((x + 0.5f) / BladeWidth) - 0.5f) * BladeSpan;
                Set(pixels, SideColumn + x, FaceSize + y, down < GripEnd ? grip * (0.8f + (0.2f * MathF.Sin(down * 420))) : BladeAt(across, down));
            }
        }

        [MethodImpl(Grain.Hot)]
        Vector3 BladeAt(float across, float down)
        {
            var grain = 1 + (0.05f * MathF.Sin((across * 900) + MathF.Sin(down * 9)));
            // Ball marks around the sweet spot.
            var worn = 0.14f * Smooth(0.09f, 0.02f, MathF.Abs(down - 0.63f)) * Smooth(0.045f, 0.01f, MathF.Abs(across));
            var band = MathF.IEEERemainder(down - 0.40f + (MathF.Abs(across) * sticker.Slant), 0.10f);
            var paint = Vector3.Lerp(sticker.Light, sticker.Bold, Edge(0.0016f, 0.022f - MathF.Abs(band)));
            var onSticker = MathF.Min(0.10f - MathF.Abs(down - 0.40f), 0.042f - MathF.Abs(across));
            return Vector3.Lerp(wood * (grain - worn), paint, Edge(0.0012f, onSticker));
        }
    }
}
