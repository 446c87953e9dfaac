using System.Runtime.CompilerServices;
using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.Ease;
using static Sulvaret.Game.KitAtlas;

namespace Sulvaret.Game;

/// <summary>
/// Paints a player's picture: his side's kit, his name, number and face. Colours are mixed as amounts of light and stored as
/// their roots; beside them lies the height of the <see cref="Cloth"/>.
/// </summary>
internal static partial class KitPainter
{
    private const int SmallNumberHeight = 22;
    private const float NameHeight = 38;
    private const float NumberTop = 164;
    private const float NumberHeight = 114;

    // Between the shoulder blades; longer names have smaller letters.
    private const float NameWidth = 208;

    /// <summary>The kit alone; a player's picture starts as a copy of it.</summary>
    /// <param name="pixels">Width x Height x 4 bytes.</param>
    public static void PaintKit(Kit kit, byte[] pixels)
    {
        Parallel.For(0, Height, [MethodImpl(Grain.Hot)] (y) =>
        {
            for (var x = 0; x < Width; x++)
            {
                pixels[(((y * Width) + x) * 4) + 3] = Cloth.Heights[(y * Width) + x];
            }
            for (var x = 0; x < SideColumn; x++)
            {
                Set(pixels, x, y, ShirtAt(kit, x, y));
            }
            for (var x = LegColumn; x < Width; x++)
            {
                Set(pixels, x, y, TrousersAt(kit, x, y));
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
        PaintGloves(kit, pixels);
    }

    /// <summary>Name and number over a painted kit. A number below 0 shows none.</summary>
    public static void PaintName(Kit kit, string name, int number, byte[] pixels)
    {
        var lettering = Light(kit.Main).Length() > 1 ? new Vector3(0.02f) : new Vector3(0.95f);
        var trim = Vector3.Distance(Light(kit.Trim), Light(kit.Main)) > 0.25f ? Light(kit.Trim) : lettering;
        var height = MathF.Min(NameHeight, NameHeight * NameWidth / MathF.Max(Lettering.Measure(name, NameHeight), 1));
        Write(pixels, name, ShirtWidth * 1.5f, 98 + ((NameHeight - height) / 2), height, 0.18f, lettering);
        if (number >= 0)
        {
            var text = number.ToString(System.Globalization.CultureInfo.InvariantCulture);
            // Dark numbers get a light rim, light ones a dark rim: one of both stands out from any shirt.
            var rim = Vector3.Dot(trim, new Vector3(0.21f, 0.72f, 0.07f)) < 0.12f ? new Vector3(0.9f) : new Vector3(0.03f);
            Write(pixels, text, ShirtWidth * 1.5f, NumberTop, NumberHeight, 0.29f, rim);
            Write(pixels, text, ShirtWidth * 1.5f, NumberTop, NumberHeight, 0.20f, trim);
            Write(pixels, text, (ShirtWidth / 2) - 62, 122, SmallNumberHeight, 0.16f, lettering);
        }
    }

    private static void Write(byte[] pixels, string text, float centre, float top, float height, float weight, Vector3 color)
    {
        Lettering.Draw(text, centre, top, height, weight, (x, y, share) =>
        {
            if (x >= 0 && x < SideColumn && y >= 0 && y < Height)
            {
                Set(pixels, x, y, Vector3.Lerp(Get(pixels, x, y), color, share));
            }
        });
    }

    [MethodImpl(Grain.Hot)]
    private static Vector3 ShirtAt(Kit kit, int column, int row)
    {
        var isBack = column >= ShirtWidth;
        var (x, y) = PlaceOf(column, row);
        var (main, trim) = (Light(kit.Main), Light(kit.Trim));
        var color = Vector3.Lerp(main, Light(kit.Lower), Smooth(1.32f, 0.92f, y));
        var side = MathF.Abs(x);
        var isSleeve = side > 0.2f;
        color = kit.Pattern switch
        {
            KitPattern.Chevron when !isBack => Chevron(y - 1.36f + (side * 0.55f), color, main, trim),
            KitPattern.Yoke => Vector3.Lerp(color, trim, Edge(0.003f, y - (isBack ? 1.478f : 1.428f) + (side * 0.25f))),
            KitPattern.Sash when !isBack => Vector3.Lerp(color, trim, Edge(0.002f, 0.028f - MathF.Abs((y - 1.22f - (x * 1.1f)) * 0.67f))),
            KitPattern.Pinstripes when !isSleeve && !isBack => Vector3.Lerp(color, trim, 0.7f * Edge(0.0012f, 0.0022f - MathF.Abs(MathF.IEEERemainder(x, 0.034f)))),
            _ => color,
        };
        // Runs out below the armpit.
        var panel = side - 0.147f + (0.12f * MathF.Max(0, 1.1f - y)) - (0.5f * MathF.Max(0, y - 1.16f));
        if (!isSleeve)
        {
            color = Vector3.Lerp(color, (Light(kit.Lower) * 0.55f) + (trim * 0.03f), Edge(0.0015f, panel));
        }
        var alongSleeve = (side - 0.190f - (y - 1.452f)) * 0.7071f;
        color = isSleeve ? Vector3.Lerp(color, trim, Edge(0.0012f, alongSleeve - 0.209f)) : color;
        return Shaded(isBack ? color : Front(kit, color, x, y), column, row);
    }

    private static Vector3 Chevron(float above, Vector3 color, Vector3 main, Vector3 trim)
    {
        color = Vector3.Lerp(color, Vector3.Min((main * 1.9f) + new Vector3(0.05f), Vector3.One), Edge(0.0012f, 0.005f - MathF.Abs(above - 0.025f)));
        return Vector3.Lerp(color, trim, Edge(0.0012f, 0.012f - MathF.Abs(above)));
    }

    private static float Edge(float width, float inside) => Smooth(-width, width, inside);

    /// <summary>A buttoned slit below the collar, and the side's badge over the heart.</summary>
    private static Vector3 Front(Kit kit, Vector3 color, float x, float y)
    {
        var (across, trim) = (MathF.Abs(x), Light(kit.Trim));
        if (y > 1.405f && across < 0.017f)
        {
            var button = MathF.Min(float.Hypot(x, y - 1.425f), MathF.Min(float.Hypot(x, y - 1.462f), float.Hypot(x, y - 1.499f)));
            return across > 0.0142f || y < 1.408f ? color * 0.45f : Vector3.Lerp(color * 0.92f, new Vector3(0.8f), Edge(0.0009f, 0.0052f - button));
        }
        // A shield: straight above, round below.
        var (right, up) = (MathF.Abs(x - 0.082f), y - 1.405f);
        var inside = MathF.Min(0.019f - right, up > 0 ? 0.021f - up : 0.026f - float.Hypot(right * 1.15f, up));
        var field = MathF.Abs(up) < 0.006f || right < 0.0035f ? trim : Light(kit.Main) * 0.6f;
        color = Vector3.Lerp(color, new Vector3(0.9f), Edge(0.001f, inside));
        return Vector3.Lerp(color, field, Edge(0.001f, inside - 0.003f));
    }

    [MethodImpl(Grain.Hot)]
    private static Vector3 TrousersAt(Kit kit, int column, int row)
    {
        var isOutside = column < LegColumn + LegWidth;
        var fromStripe = isOutside ? MathF.Abs(LegPlaceOf(column, row).Ahead) : 1;
        var color = Vector3.Lerp(Light(kit.Trousers), Light(kit.Trousers) * 0.5f, Edge(0.0012f, 0.021f - fromStripe));
        return Shaded(Vector3.Lerp(color, Light(kit.Trim), Edge(0.0012f, 0.016f - fromStripe)), column, row);
    }

    private static Vector3 Shaded(Vector3 color, int column, int row) => color * (1 - Math.Clamp(Cloth.ShadeAt(column, row) * 0.7f, -0.20f, 0.30f));

    [MethodImpl(Grain.Hot)]
    private static Vector3 PadAt(Kit kit, int column, int row)
    {
        var angle = (((column + 0.5f) / PadWidth) - 0.5f) * PadAngle;
        var y = PadTop - ((row - FaceSize + 0.5f) / (Height - FaceSize) * PadHeight);
        var edging = Light(kit.Main);
        if (MathF.Abs(angle) > 1.12f || y is > 0.440f and < 0.447f)
        {
            return edging * 0.6f;
        }
        var rib = y < 0.44f ? MathF.Sin(angle * 4.2f) : y < 0.625f ? MathF.Sin((y - 0.44f) * MathF.PI / 0.0617f) : MathF.Sin(angle * 2.8f);
        var shade = 0.52f + (0.48f * MathF.Pow(MathF.Abs(rib), 0.35f));
        // The knee roll's middle bar and the outer ribs carry the side's colours.
        var color = y is > 0.502f and < 0.563f ? Light(kit.Trim) : MathF.Abs(angle) > 0.76f ? edging : Light(kit.Pads);
        return color * shade;
    }

    /// <summary>Rolls of padding along the back of the hand and round each finger, and a bar in the side's colour.</summary>
    private static void PaintGloves(Kit kit, Span<byte> pixels)
    {
        for (var y = 0; y < GloveHeight; y++)
        {
            for (var x = 0; x < GloveWidth; x++)
            {
                var (along, across) = GlovePlaceOf(x, y);
                var betweenFingers = MathF.Abs(MathF.IEEERemainder(across, GloveFinger)) - 0.0016f;
                var joint = along > GloveKnuckles ? MathF.Abs(MathF.IEEERemainder(along - GloveKnuckles, 0.023f)) - 0.0012f : 1;
                var padding = along > 0.02f ? MathF.Min(betweenFingers, joint) : 1;
                var color = along is > 0.062f and < 0.080f ? Light(kit.Trim) : Light(kit.Gloves);
                Set(pixels, SwatchColumn + x, GloveTop + y, color * (0.5f + (0.5f * Smooth(-0.001f, 0.0022f, padding))));
            }
        }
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

    private static Vector3 Light(Color color) => new(color.R * color.R, color.G * color.G, color.B * color.B);

    private static void Set(Span<byte> pixels, int x, int y, Vector3 light)
    {
        var at = ((y * Width) + x) * 4;
        var color = Rgba.FromLinear(light);
        (pixels[at], pixels[at + 1], pixels[at + 2]) = (color.R, color.G, color.B);
    }

    private static Vector3 Get(Span<byte> pixels, int x, int y)
    {
        var at = ((y * Width) + x) * 4;
        return new Rgba(pixels[at], pixels[at + 1], pixels[at + 2]).ToLinear();
    }
}
