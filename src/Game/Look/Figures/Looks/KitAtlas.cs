namespace Sulvaret.Game;

/// <summary>
/// The layout of a player's texture: shirt front and back, face, both sides of a trouser leg, pads, bat and flat colours. The meshes use
/// these coordinates, and <see cref="KitPainter"/> fills in the regions.
/// </summary>
internal static class KitAtlas
{
    public const int Width = 1408;
    public const int Height = 512;

    public const int ShirtWidth = 384;
    public const int SideColumn = 2 * ShirtWidth;
    public const int FaceSize = 256;
    public const int BladeWidth = 96;
    public const int PadWidth = 96;
    public const int PadColumn = SideColumn + BladeWidth;
    public const int SwatchColumn = PadColumn + PadWidth;
    public const int SwatchSize = 32;
    public const int GloveTop = 384;
    public const int GloveWidth = 64;
    public const int GloveHeight = 128;
    public const int LegColumn = SideColumn + FaceSize;
    public const int LegWidth = 128;
    public const int GearColumn = LegColumn + (2 * LegWidth);
    public const int GearWidth = 128;
    public const int ShoeTop = 128;
    public const int ShoeHeight = 64;
    public const int HairTop = ShoeTop + ShoeHeight;
    public const int HairHeight = 192;
    public const int TempleTop = HairTop + HairHeight;

    // The extent of each planar projection on the rest pose, in metres.
    public const float ShirtSpan = 0.62f;
    public const float ShirtTop = 1.56f;
    public const float ShirtHeight = 0.74f;
    public const float FaceSpan = 0.17f;
    public const float FaceTop = 1.85f;
    public const float FaceHeight = 0.27f;
    public const float TempleSpan = 0.22f;
    public const float EyeSpan = 0.026f;
    public const float LegSpan = 0.32f;
    public const float TrousersTop = 1.02f;
    public const float TrousersHeight = 1;
    public const float HeadgearSpan = 0.24f;
    public const float HeadgearTop = 1.88f;
    public const float ShoeHeel = -0.11f;
    public const float ShoeLength = 0.32f;
    public const float ShoeUp = 0.14f;
    public const float PadAngle = 2.9f;
    public const float PadTop = 0.76f;
    public const float PadHeight = 0.68f;
    public const float GloveSpan = 0.13f;
    public const float GloveLength = 0.24f;
    public const float GloveFinger = 0.0225f;
    public const float GloveKnuckles = 0.088f;
    public const float BladeSpan = 0.11f;
    public const float BladeLength = 0.80f;

    public enum Swatch
    {
        White,
        Skin,
        Hair,
        Main,
        Trim,
        Trousers,
        Headgear,
        Eye,
    }

    /// <summary>Front and back are each mapped as seen from outside, so that names aren't mirrored.</summary>
    public static Vector2 Shirt(Vector3 rest, bool isFront)
    {
        var across = Math.Clamp(((isFront ? -rest.X : rest.X) / ShirtSpan) + 0.5f, 0.01f, 0.99f);
        return new Vector2(
            (across + (isFront ? 0 : 1)) * ShirtWidth / Width, Math.Clamp((ShirtTop - rest.Y) / ShirtHeight, 0.01f, 0.99f));
    }

    /// <summary>Maps a pixel to its position on the shirt, in metres in the rest pose.</summary>
    public static (float X, float Y) PlaceOf(int column, int row) =>
        ((((column % ShirtWidth) + 0.5f) / ShirtWidth - 0.5f) * ShirtSpan, ShirtTop - ((row + 0.5f) / Height * ShirtHeight));

    /// <summary>Maps a pixel to its position on a trouser leg, in metres forward of the leg's centre and above the ground.</summary>
    public static (float Ahead, float Y) LegPlaceOf(int column, int row) =>
        (((((column - LegColumn) % LegWidth) + 0.5f) / LegWidth - 0.5f) * LegSpan, TrousersTop - ((row + 0.5f) / Height * TrousersHeight));

    /// <summary>The head is projected from the front or from the side, depending on which way the surface faces. Both sides share pixels.</summary>
    public static Vector2 Face(Vector3 rest, bool isFront)
    {
        var down = Math.Clamp((FaceTop - rest.Y) / FaceHeight, 0.01f, 0.99f);
        return (isFront
            ? new Vector2(SideColumn + (Math.Clamp(0.5f - (rest.X / FaceSpan), 0.01f, 0.99f) * FaceSize), down * FaceSize)
            : new Vector2(GearColumn + (Math.Clamp(0.5f + (rest.Z / TempleSpan), 0.01f, 0.99f) * GearWidth), TempleTop + (down * GearWidth)))
            / new Vector2(Width, Height);
    }

    /// <param name="offset">Relative to the centre of the eye.</param>
    public static Vector2 Eye(Vector3 offset)
    {
        var (x, y) = Corner(Swatch.Eye);
        return new Vector2(x + ((0.5f - (offset.X / EyeSpan)) * SwatchSize), y + ((0.5f - (offset.Y / EyeSpan)) * SwatchSize)) / new Vector2(Width, Height);
    }

    public static Vector2 TrouserLeg(Vector3 rest, bool isOutside)
    {
        var across = Math.Clamp((rest.Z / LegSpan) + 0.5f, 0.02f, 0.98f) + (isOutside ? 0 : 1);
        var down = Math.Clamp((TrousersTop - rest.Y) / TrousersHeight, 0.01f, 0.99f);
        return new Vector2((LegColumn + (across * LegWidth)) / Width, down);
    }

    /// <summary>Caps and helmets are projected from the front; the back is plain.</summary>
    public static Vector2 Headgear(Vector3 rest, bool isFront)
    {
        var across = isFront ? Math.Clamp(0.5f - (rest.X / HeadgearSpan), 0.04f, 0.96f) : 0.04f;
        return new Vector2(GearColumn + (across * GearWidth), Math.Clamp((HeadgearTop - rest.Y) / HeadgearSpan, 0.04f, 0.96f) * GearWidth) / new Vector2(Width, Height);
    }

    /// <summary>Both sides of a shoe share the same pixels.</summary>
    public static Vector2 Shoe(Vector3 rest) => new Vector2(
        GearColumn + (Math.Clamp((rest.Z - ShoeHeel) / ShoeLength, 0.03f, 0.97f) * GearWidth),
        ShoeTop + (Math.Clamp(1 - (rest.Y / ShoeUp), 0.04f, 0.96f) * ShoeHeight)) / new Vector2(Width, Height);

    /// <param name="angle">Radians round the shin, 0 in front.</param>
    public static Vector2 Pad(float angle, float height)
    {
        var across = Math.Clamp((angle / PadAngle) + 0.5f, 0.02f, 0.98f);
        var down = Math.Clamp((PadTop - height) / PadHeight, 0.01f, 0.99f);
        return new Vector2(PadColumn + (across * PadWidth), FaceSize + (down * (Height - FaceSize))) / new Vector2(Width, Height);
    }

    /// <param name="across">Metres from the middle of the blade.</param>
    /// <param name="down">Metres from the grip.</param>
    public static Vector2 Blade(float across, float down) => new Vector2(
        SideColumn + (Math.Clamp((across / BladeSpan) + 0.5f, 0.03f, 0.97f) * BladeWidth),
        FaceSize + (Math.Clamp(down / BladeLength, 0.02f, 0.98f) * (Height - FaceSize))) / new Vector2(Width, Height);

    /// <param name="along">Metres from the wrist towards the fingertips.</param>
    /// <param name="across">Metres from the middle of the hand towards the thumb.</param>
    public static Vector2 Glove(float along, float across) => new Vector2(
        SwatchColumn + (Math.Clamp((across / GloveSpan) + 0.5f, 0.03f, 0.97f) * GloveWidth),
        GloveTop + (Math.Clamp((along / GloveLength) + 0.2f, 0.02f, 0.98f) * GloveHeight)) / new Vector2(Width, Height);

    public static (float Along, float Across) GlovePlaceOf(int column, int row) =>
        ((((row + 0.5f) / GloveHeight) - 0.2f) * GloveLength, (((column + 0.5f) / GloveWidth) - 0.5f) * GloveSpan);

    public static Vector2 Of(Swatch swatch)
    {
        var (x, y) = Corner(swatch);
        return new Vector2(x + (SwatchSize / 2), y + (SwatchSize / 2)) / new Vector2(Width, Height);
    }

    /// <summary>Strands run down from the crown in all directions. Left and right are mirrored.</summary>
    public static Vector2 Strands(Vector3 rest)
    {
        var round = MathF.Atan2(MathF.Abs(rest.X), rest.Z + 0.025f) / MathF.PI;
        var down = MathF.Acos(Math.Clamp((rest.Y - 1.72f) / Math.Max(0.01f, Vector3.Distance(rest, new Vector3(0, 1.72f, -0.025f))), -1, 1)) / MathF.PI;
        return new Vector2(GearColumn + 2 + (round * (GearWidth - 4)), HairTop + 2 + (down * (HairHeight - 4))) / new Vector2(Width, Height);
    }

    public static (int X, int Y) Corner(Swatch swatch) =>
        (SwatchColumn + ((int)swatch % 2 * SwatchSize), FaceSize + ((int)swatch / 2 * SwatchSize));
}
