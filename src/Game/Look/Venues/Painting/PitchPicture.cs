/*
 * Computes each pixel of the pitch from its position in metres, without any drawn shapes. The
 * constructor turns the pitch type into a clay colour, a grass cover and a crack strength, and
 * Paint passes pixel centres to ColorAt through PixelMap. ColorAt applies its layers in order:
 * clay, grass, roller streaks, wear, cracks, and finally the chalk from LineAt. One set of noise
 * values is shared by several layers, so changing it moves more than one of them.
 */
using System.Runtime.CompilerServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Paints the match pitch in detail, with +z at the top: clay, wear, cracks and creases. Alpha fades only at the ragged edge, since there
/// is no grass under the rest.
/// </summary>
internal sealed class PitchPicture
{
    public const float Width = 4.4f;
    public const float Length = 26;

    private const int PixelsWide = 512;
    private const int PixelsLong = 4096;

    private static readonly Vector3 Stubble = new(0.33f, 0.33f, 0.15f);
    private static readonly Vector3 Scuffed = new(0.335f, 0.235f, 0.135f);
    private static readonly Vector3 Bare = new(0.56f, 0.45f, 0.285f);
    private static readonly Vector3 Chalk = new(0.86f, 0.86f, 0.82f);

    private readonly Vector3 clay;
    private readonly float grassCover;
    private readonly float cracks;

    public PitchPicture(GameEntryPrefs.PitchType type) => (clay, grassCover, cracks) = type switch
    {
        GameEntryPrefs.PitchType.Dry => (new Vector3(0.53f, 0.40f, 0.245f), 0.05f, 0.62f),
        GameEntryPrefs.PitchType.Green => (new Vector3(0.42f, 0.40f, 0.235f), 0.62f, 0.10f),
        _ => (new Vector3(0.50f, 0.405f, 0.255f), 0.18f, 0.30f),
    };

    public Texture Paint()
    {
        var texture = new Texture("pitch", PixelsWide, PixelsLong) { IsSeenAtFlatAngles = true };
        PixelMap.Fill(texture, (column, row) => ColorAt(
            (((column + 0.5f) / PixelsWide) - 0.5f) * Width, (0.5f - ((row + 0.5f) / PixelsLong)) * Length));
        return texture;
    }

    [MethodImpl(Grain.Hot)]
    private Rgba ColorAt(float x, float z)
    {
        var (across, along) = (MathF.Abs(x), MathF.Abs(z));
        var broad = Grain.Cloudy((x * 2.2f) + 30, (z * 0.9f) + 30);
        var fine = Grain.Cloudy((x * 14) + 60, (z * 9) + 60, 4);
        var grit = Grain.Cloudy(x * 40, (z * 34) + 5, 3);

        var color = clay * (0.82f + (0.24f * broad) + (0.16f * fine));
        // The first term grows grass towards the sides, from 0.5 m off the middle. The second
        // follows the pitch type: a larger cover strengthens it and also lowers where it starts,
        // to 0.37 on a green pitch against 0.60 on a dry one.
        var grass = (0.75f * Ease.Smooth(0.42f, 0.72f, broad) * Ease.Smooth(0.5f, 1.5f, across)) + (grassCover * Ease.Smooth(0.62f - (0.4f * grassCover), 0.7f, fine));
        color = Vector3.Lerp(color, Stubble, Math.Clamp(grass, 0, 1));
        // The roller's streaks.
        color *= 1 - (0.10f * Ease.Smooth(0.55f, 0.7f, Grain.Cloudy(x * 5, (z * 0.35f) + 9, 4)));

        var end = MathF.Sign(z);
        float Wear(float atX, float atZ, float halfWidth, float halfLength)
        {
            // Measures the distance from an ellipse's centre, with noise added to roughen its
            // outline. Multiplying by the sign of z repeats the patch at both ends.
            var (dx, dz) = ((x - atX) / halfWidth, (z - (atZ * end)) / halfLength);
            return Ease.Smooth(1.3f, 0.15f, (dx * dx) + (dz * dz) + (0.9f * (fine - 0.5f)) + (0.5f * (grit - 0.5f)));
        }
        // The bowlers' footmarks beside the line of the stumps, and the batsmen's guard marks on the crease.
        var scuffs = MathF.Max(Wear(-end * 0.62f, 8.2f, 0.42f, 0.8f), MathF.Max(Wear(end * 0.70f, 8.1f, 0.40f, 0.7f), Wear(-end * 0.05f, 8.95f, 0.45f, 0.28f)));
        color = Vector3.Lerp(color, Scuffed * (0.65f + (0.7f * grit)), 0.78f * scuffs);
        color = Vector3.Lerp(color, Bare * (0.8f + (0.4f * grit)), 0.5f * Wear(0, 4, 0.8f, 2.3f));

        // Near zero where the noise crosses 0.5, which traces thin, wandering lines. Greater crack
        // strength makes them wider, darker and more widespread.
        var crack = MathF.Abs(Grain.Cloudy((x * 2.4f) + 3, z * 1.6f, 4) - 0.5f);
        color *= 1 - (cracks * Ease.Smooth(0.008f + (0.008f * cracks), 0.002f, crack) * Ease.Smooth(0.5f - (0.3f * cracks), 0.6f, broad));

        var line = LineAt(across, along) * (0.95f - (0.55f * scuffs * grit) - (0.25f * Ease.Smooth(0.5f, 0.8f, fine)));
        color = Vector3.Lerp(color, Chalk, line);
        var edge = Ease.Smooth(1.62f, 1.44f, across + (0.18f * (fine - 0.5f))) * Ease.Smooth(12, 11.2f, along + (1.2f * (fine - 0.5f)));
        // Taking the larger value keeps the chalk visible where it runs past the ragged edge, as
        // the popping crease does on its way to 1.83 m.
        return Rgba.FromLinear(color, MathF.Max(edge, line));
    }

    /// <summary>Bowling and popping creases, and the return creases between which bowlers must land.</summary>
    private static float LineAt(float across, float along)
    {
        const float bowling = GroundPlan.Stumps;
        const float popping = GroundPlan.Crease;
        // Solid up to 0.008 m inside the half width and gone 0.010 m outside it, so a half width
        // of 0.030 fades between 0.022 and 0.040 m.
        static float Line(float distance, float halfWidth) => Ease.Smooth(halfWidth + 0.010f, halfWidth - 0.008f, MathF.Abs(distance));
        var strongest = 0f;
        if (across < 1.35f)
        {
            strongest = Line(along - bowling, 0.030f);
        }
        if (across < 1.83f)
        {
            strongest = MathF.Max(strongest, Line(along - popping, 0.030f));
        }
        // Starts half a line's width before the popping crease, so that the two lines meet in a
        // full corner.
        if (along is > popping - 0.03f and < 12)
        {
            strongest = MathF.Max(strongest, Line(across - 1.32f, 0.028f));
        }
        if (along is > popping and < bowling)
        {
            strongest = MathF.Max(strongest, Line(across - 0.89f, 0.016f));
        }
        return strongest;
    }
}
