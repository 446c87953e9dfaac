using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.KitAtlas;

namespace Sulvaret.Game;

/// <summary>Prints the team's badge and name on a kit, and the player's name and number on its back.</summary>
internal static class KitPrint
{
    // Pixels per metre of shirt. The texture is slightly stretched horizontally.
    private const float Across = ShirtWidth / ShirtSpan;
    private const float Up = Height / ShirtHeight;

    // Cap height as a fraction of the font size.
    private const float CapitalHeight = 0.7f;

    /// <summary>The side's badge on shirt and headgear, and its name across the chest.</summary>
    public static void PrintSide(Kit kit, byte[] pixels)
    {
        if (kit.Team is not { } team)
        {
            return;
        }
        Print(pixels, 0, canvas =>
        {
            if (kit.Pattern != KitPattern.Plain || !IsPale(kit.Main))
            {
                Write(canvas, team.m_DisplayName.ToUpperInvariant(), 1.232f, 0.052f, 0.235f, InkOn(kit.Main), kit.Main);
            }
            Badge.Of(team).Paint(canvas, new Vector2(((0.080f / ShirtSpan) + 0.5f) * ShirtWidth, (ShirtTop - 1.402f) * Up), new Vector2(Across, Up) * 0.056f);
        });
        const float pixelsAMetre = GearWidth / HeadgearSpan;
        Print(pixels, GearColumn, canvas =>
            Badge.Of(team).Paint(canvas, new Vector2(GearWidth / 2, (HeadgearTop - 1.812f) * pixelsAMetre), new Vector2(pixelsAMetre * 0.042f)));
    }

    /// <param name="number">Negative for no number.</param>
    public static void PrintName(Kit kit, string name, int number, byte[] pixels)
    {
        if (name.Length == 0 && number < 0)
        {
            return;
        }
        var ink = InkOn(kit.Main);
        Rgba trim = Vector3.Distance(Parts(kit.Trim), Parts(kit.Main)) > 0.35f ? kit.Trim : ink;
        Print(pixels, ShirtWidth, canvas =>
        {
            Write(canvas, name, 1.392f, 0.050f, 0.27f, ink, null);
            if (number >= 0)
            {
                Write(canvas, number.ToString(System.Globalization.CultureInfo.InvariantCulture), 1.160f, 0.195f, 0.30f, trim, InkOn(trim));
            }
        });
    }

    /// <summary>Draws over part of a painted kit, keeping the folds visible.</summary>
    private static void Print(byte[] pixels, int left, Action<ICanvas> paint)
    {
        if (World.Current.Painter is not { } painter)
        {
            return;
        }
        var sheet = new Texture("print", ShirtWidth, Height) { IsPremultiplied = true };
        painter.Paint(sheet, paint);
        for (var i = 0; i < sheet.Pixels.Length; i += 4)
        {
            var cover = sheet.Pixels[i + 3];
            if (cover == 0)
            {
                continue;
            }
            var (x, y) = (left + (i / 4 % ShirtWidth), i / 4 / ShirtWidth);
            var shade = x < SideColumn ? 1 - Math.Clamp(Cloth.ShadeAt(x, y) * 0.35f, -0.10f, 0.15f) : 1;
            var at = ((y * Width) + x) * 4;
            for (var part = 0; part < 3; part++)
            {
                pixels[at + part] = (byte)Math.Min(255, (sheet.Pixels[i + part] * shade) + (pixels[at + part] * (255 - cover) / 255f));
            }
        }
    }

    /// <param name="foot">The baseline's height above the ground. All lengths are in metres.</param>
    private static void Write(ICanvas canvas, string text, float foot, float capitals, float widest, Rgba color, Rgba? rim)
    {
        if (text.Length == 0)
        {
            return;
        }
        var type = Lettering.Of(World.Current.Resources);
        var size = capitals / CapitalHeight * Up;
        var width = text.Sum(letter => type.WidthOf(letter)) * size * Across / Up;
        canvas.Push(new Vector2(ShirtWidth / 2, (ShirtTop - foot) * Up), scale: new Vector2(Across / Up * MathF.Min(1, widest * Across / width), 1));
        if (rim is { } around)
        {
            canvas.Text(text, type, size, default, new Paint(around) { LineWidth = size * 0.075f, HasRoundEnds = true });
        }
        canvas.Text(text, type, size, default, color);
        canvas.Pop();
    }

    private static Rgba InkOn(Rgba ground) => InkOn(new Color(ground.R / 255f, ground.G / 255f, ground.B / 255f));

    private static Rgba InkOn(Color ground) => IsPale(ground) ? Rgba.Hex(0x10141c) : Rgba.White;

    private static bool IsPale(Color color) => Vector3.Dot(Parts(color), new Vector3(0.30f, 0.59f, 0.11f)) > 0.62f;

    private static Vector3 Parts(Color color) => new(color.R, color.G, color.B);
}
