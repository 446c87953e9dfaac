/*
 * Builds the picture in layers over one byte array. PaintKit fills the shirt, front then back,
 * with trousers, pads and flat swatches beside it; PaintName then blends letters into what is
 * there, so it must come second. ShirtAt, TrousersAt and PadAt turn a pixel into a place on the
 * garment and return its light, which Set encodes and Get decodes for blending.
 */
using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.Ease;
using static Sulvaret.Game.KitAtlas;

namespace Sulvaret.Game;

/// <summary>
/// Paints a player's picture: his side's kit with baked folds, his name, number and face. Colours are mixed as amounts of
/// light and stored as their roots.
/// </summary>
internal static partial class KitPainter
{
    private const int SmallNumberHeight = 22;
    private const float NameHeight = 38;

    // Between the shoulder blades; longer names have smaller letters.
    private const float NameWidth = 236;

    /// <summary>The kit alone; a player's picture starts as a copy of it.</summary>
    /// <param name="pixels">Width x Height x 4 bytes.</param>
    public static void PaintKit(Kit kit, byte[] pixels)
    {
        // Each pass writes only to its own row, so the rows can run in parallel without a lock.
        Parallel.For(0, Height, y =>
        {
            for (var x = 0; x < SideColumn; x++)
            {
                Set(pixels, x, y, ShirtAt(kit, x, y));
            }
            // The row test stands in the loop condition: the first FaceSize rows beside the shirt
            // are left untouched here.
            for (var x = 0; y >= FaceSize && x < StripeWidth; x++)
            {
                Set(pixels, SideColumn + x, y, TrousersAt(kit, x));
            }
            for (var x = 0; y >= FaceSize && x < PadWidth; x++)
            {
                Set(pixels, PadColumn + x, y, PadAt(kit, x, y));
            }
        });
        PaintSwatch(pixels, Swatch.White, Vector3.One);
        PaintSwatch(pixels, Swatch.Main, Light(kit.Main));
        PaintSwatch(pixels, Swatch.Trim, Light(kit.Trim));
        PaintSwatch(pixels, Swatch.Trousers, Light(kit.Trousers));
        PaintSwatch(pixels, Swatch.Headgear, Light(kit.Headgear));
        PaintSwatch(pixels, Swatch.Gloves, Light(kit.Gloves));
    }

    /// <summary>Name and number over a painted kit. A number below 0 shows none.</summary>
    public static void PaintName(Kit kit, string name, int number, byte[] pixels)
    {
        // Dark letters on a light shirt, pale ones otherwise. White has a length of 1.73 and gets
        // dark letters; the default blue has about 0.39 and gets pale ones.
        var lettering = Light(kit.Main).Length() > 1 ? new Vector3(0.02f) : new Vector3(0.95f);
        // The large number takes the trim colour only if that stands out from the shirt.
        var trim = Vector3.Distance(Light(kit.Trim), Light(kit.Main)) > 0.25f ? Light(kit.Trim) : lettering;
        // A name measuring 472 at full height is drawn 19 high instead of 38, and its top moves
        // down by half the difference to keep its middle in place. The floor of 1 keeps an empty
        // name from dividing by zero.
        var height = MathF.Min(NameHeight, NameHeight * NameWidth / MathF.Max(Lettering.Measure(name, NameHeight), 1));
        Write(pixels, name, ShirtWidth * 1.5f, 98 + ((NameHeight - height) / 2), height, 0.19f, lettering);
        if (number >= 0)
        {
            var text = number.ToString(System.Globalization.CultureInfo.InvariantCulture);
            // The heavier, darker strokes go first and remain visible as an outline around the
            // thinner ones drawn over them.
            Write(pixels, text, ShirtWidth * 1.5f, 162, 142, 0.24f, lettering * 0.25f);
            Write(pixels, text, ShirtWidth * 1.5f, 162, 142, 0.17f, trim);
            Write(pixels, text, (ShirtWidth / 2) - 62, 122, SmallNumberHeight, 0.16f, lettering);
        }
    }

    private static void Write(byte[] pixels, string text, float centre, float top, float height, float weight, Vector3 color)
    {
        Lettering.Draw(text, centre, top, height, weight, (x, y, share) =>
        {
            // Whatever falls outside the shirt's columns or the picture is dropped, so a letter
            // can't spill onto the trousers or wrap into another row.
            if (x >= 0 && x < SideColumn && y >= 0 && y < Height)
            {
                Set(pixels, x, y, Vector3.Lerp(Get(pixels, x, y), color, share));
            }
        });
    }

    /// <summary>
    /// Later layers cover earlier ones: gradient, pattern, side panel, cuff. The folds come last
    /// and shade them all.
    /// </summary>
    private static Vector3 ShirtAt(Kit kit, int column, int row)
    {
        var isBack = column >= ShirtWidth;
        // The remainder gives front and back each their own middle at 0.
        var x = (((column % ShirtWidth) + 0.5f) / ShirtWidth - 0.5f) * ShirtSpan;
        var y = ShirtTop - ((row + 0.5f) / Height * ShirtHeight);
        var (main, trim) = (Light(kit.Main), Light(kit.Trim));
        var color = Vector3.Lerp(main, Light(kit.Lower), Smooth(1.32f, 0.92f, y));
        var side = MathF.Abs(x);
        var isSleeve = side > 0.2f;
        color = kit.Pattern switch
        {
            KitPattern.Chevron when !isBack => Chevron(y - 1.36f + (side * 0.55f), color, main, trim),
            KitPattern.Yoke => Vector3.Lerp(color, trim, Edge(0.003f, y - (isBack ? 1.452f : 1.428f) + (side * 0.25f))),
            KitPattern.Sash when !isBack => Vector3.Lerp(color, trim, Edge(0.002f, 0.028f - MathF.Abs((y - 1.22f - (x * 1.1f)) * 0.67f))),
            KitPattern.Pinstripes when !isSleeve && !isBack => Vector3.Lerp(color, trim, 0.7f * Edge(0.0012f, 0.0022f - MathF.Abs(MathF.IEEERemainder(x, 0.034f)))),
            _ => color,
        };
        // Positive outside the panel's edge, which lies 0.145 from the middle and draws in below
        // 1.1: at a height of 1.0 it is 0.133.
        var panel = side - (0.145f - (0.12f * MathF.Max(0, 1.1f - y)));
        if (panel > 0 && y < 1.30f && !isSleeve)
        {
            color = (Light(kit.Lower) * 0.55f) + (trim * 0.03f);
        }
        // Distance along a sleeve that slopes down at 45 degrees from the shoulder; 0.7071 is one
        // over the root of two. At 0.35 out and 1.30 up it is about 0.22, which is cuff.
        var alongSleeve = (side - 0.190f - (y - 1.452f)) * 0.7071f;
        if (isSleeve && alongSleeve > 0.196f)
        {
            color = trim;
        }
        // The limits keep the shading between 0.70 and 1.22 of the cloth's own light.
        return color * (1 - Math.Clamp(FoldSlope(x, y, isBack) * 0.38f, -0.22f, 0.30f));
    }

    private static Vector3 Chevron(float above, Vector3 color, Vector3 main, Vector3 trim) => above switch
    {
        > -0.012f and < 0.012f => trim,
        > 0.020f and < 0.030f => Vector3.Min((main * 1.9f) + new Vector3(0.05f), Vector3.One),
        _ => color,
    };

    /// <summary>
    /// A soft border: 0 at a width outside, a half on the line and 1 at a width inside.
    /// </summary>
    private static float Edge(float width, float inside) => Smooth(-width, width, inside);

    /// <summary>How folds of cloth turn to the light: slanting from the armpits, level at the waist.</summary>
    private static float FoldSlope(float x, float y, bool isBack)
    {
        // Differences across 0.008 of cloth, the sideways one at half weight. They aren't divided
        // by that step, so changing it also changes how strong the folds look.
        return Height(x, y + 0.004f) - Height(x, y - 0.004f) + (0.5f * (Height(x + 0.004f, y) - Height(x - 0.004f, y)));

        // Within FoldSlope this name hides the picture's Height.
        float Height(float x, float y)
        {
            var side = MathF.Abs(x);
            var waist = Smooth(1.30f, 1.0f, y);
            // The level folds fade in from 1.30 down to 1.0 while the slanting ones fade out. The
            // back's offset of 2 keeps its folds from repeating the front's.
            var level = (MathF.Sin((y * 58) + (MathF.Sin((x * 15) + (isBack ? 2 : 0)) * 1.9f) + (x * 9))
                + MathF.Sin((y * 31) - (MathF.Sin(x * 21) * 1.4f))) * waist / 2;
            var slanting = (1 - waist) * Smooth(0.07f, 0.16f, side) * MathF.Sin((((y * 0.75f) - side) * 70) + MathF.Sin(y * 25)) * 0.8f;
            return level + slanting + (0.25f * MathF.Sin((x * 44) + (y * 23) + (MathF.Sin(y * 37) * 2)));
        }
    }

    private static Vector3 TrousersAt(Kit kit, int column)
    {
        var fromStripe = MathF.Abs((((column + 0.5f) / StripeWidth) - 0.5f) * StripeSpan);
        return fromStripe < 0.016f ? Light(kit.Trim) : fromStripe < 0.021f ? Light(kit.Trousers) * 0.5f : Light(kit.Trousers);
    }

    private static Vector3 PadAt(Kit kit, int column, int row)
    {
        var angle = (((column + 0.5f) / PadWidth) - 0.5f) * PadAngle;
        var y = PadTop - ((row - FaceSize + 0.5f) / (Height - FaceSize) * PadHeight);
        var edging = Light(kit.Main);
        if (MathF.Abs(angle) > 1.12f || y is > 0.440f and < 0.447f)
        {
            return edging * 0.6f;
        }
        // Upright ribs on the shin and above the knee, level bars between. Half a wave is 0.0617,
        // so three bars fit from 0.44 to 0.625, and the middle one spans the 0.502 to 0.563 that
        // is coloured below.
        var rib = y < 0.44f ? MathF.Sin(angle * 4.2f) : y < 0.625f ? MathF.Sin((y - 0.44f) * MathF.PI / 0.0617f) : MathF.Sin(angle * 2.8f);
        // The small power flattens the ribs and narrows the grooves: shade is 0.52 where the sine
        // is 0, but already about 0.90 where it is 0.5.
        var shade = 0.52f + (0.48f * MathF.Pow(MathF.Abs(rib), 0.35f));
        // The knee roll's middle bar and the outer ribs carry the side's colours.
        var color = y is > 0.502f and < 0.563f ? Light(kit.Trim) : MathF.Abs(angle) > 0.76f ? edging : Light(kit.Pads);
        return color * shade;
    }

    private static void PaintSwatch(Span<byte> pixels, Swatch swatch, Vector3 color)
    {
        var (left, top) = Corner(swatch);
        for (var y = top; y < top + SwatchSize; y++)
        {
            for (var x = left; x < left + SwatchSize; x++)
            {
                Set(pixels, x, y, color);
            }
        }
    }

    /// <summary>
    /// Squaring undoes the stored root, so 0.5 becomes 0.25 of full light.
    /// </summary>
    private static Vector3 Light(Color color) => new(color.R * color.R, color.G * color.G, color.B * color.B);

    private static void Set(Span<byte> pixels, int x, int y, Vector3 light)
    {
        var at = ((y * Width) + x) * 4;
        var color = Rgba.FromLinear(light);
        (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = (color.R, color.G, color.B, 255);
    }

    /// <summary>
    /// The counterpart of Set; alpha is ignored because Set writes 255.
    /// </summary>
    private static Vector3 Get(Span<byte> pixels, int x, int y)
    {
        var at = ((y * Width) + x) * 4;
        return new Rgba(pixels[at], pixels[at + 1], pixels[at + 2]).ToLinear();
    }
}
