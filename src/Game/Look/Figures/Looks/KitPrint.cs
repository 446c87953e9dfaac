using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.KitAtlas;

namespace Sulvaret.Game;

/// <summary>What is printed on cloth: a side's badge and name on its kit, a man's name and number on his back.</summary>
internal static class KitPrint
{
    // Pixels a metre of shirt, whose picture is a little wider than true.
    private const float Across = ShirtWidth / ShirtSpan;
    private const float Up = Height / ShirtHeight;

    // Capitals are this share of a letter's size.
    private const float CapitalHeight = 0.7f;

    private static readonly WorldLocal<Texture> Sheets = new();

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
            DrawBadge(canvas, team, new Vector2(((0.080f / ShirtSpan) + 0.5f) * ShirtWidth, (ShirtTop - 1.402f) * Up), new Vector2(Across, Up) * 0.056f);
        });
        const float pixelsAMetre = GearWidth / HeadgearSpan;
        Print(pixels, GearColumn, canvas =>
            DrawBadge(canvas, team, new Vector2(GearWidth / 2, (HeadgearTop - 1.812f) * pixelsAMetre), new Vector2(pixelsAMetre * 0.042f)));
    }

    /// <param name="number">Below 0 there is none.</param>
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

    /// <summary>Lays a sheet over part of a painted kit; the folds go on showing.</summary>
    private static void Print(byte[] pixels, int left, Action<ICanvas> paint)
    {
        if (World.Current.Painter is not { } painter)
        {
            return;
        }
        var sheet = Sheets.GetOrCreate(static () => new Texture("print", ShirtWidth, Height) { IsPremultiplied = true });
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

    /// <param name="foot">Height of the letters' feet above the ground, in metres; likewise the others.</param>
    private static void Write(ICanvas canvas, string text, float foot, float capitals, float widest, Rgba color, Rgba? rim)
    {
        if (text.Length == 0)
        {
            return;
        }
        var type = World.Current.Resources.Shared("shirt lettering", static () =>
            new Typeface("BarlowCondensed-Bold", World.Current.Resources.ReadBytes("Fonts/BarlowCondensed-Bold")!));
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

    /// <param name="size">Pixels of the badge's height, across and up.</param>
    private static void DrawBadge(ICanvas canvas, TeamInfo team, Vector2 middle, Vector2 size)
    {
        var badge = Badge.Of(team);
        canvas.Push(middle, scale: size / badge.Ground.Box.Height);
        foreach (var layer in badge.Ground.Layers)
        {
            if (layer.Within is { } within)
            {
                canvas.PushClip(within);
            }
            canvas.Path(layer.Path, new Paint(layer.Color ?? Color.White) { LineWidth = layer.Line });
            if (layer.Within is not null)
            {
                canvas.Pop();
            }
        }
        var charge = World.Current.Interface.Styles.Icon(badge.Charge);
        canvas.Push(new Vector2(0, badge.HasHead ? 12 : badge.HasFoot ? -12 : badge.IsClub ? 0 : -2), scale: new Vector2(badge.IsClub ? 0.70f : 0.66f));
        canvas.Push(-charge.Box.Centre);
        foreach (var layer in charge.Layers.Where(static layer => !layer.IsHole))
        {
            var place = layer.Place;
            canvas.Push(
                place.Translation, MathF.Atan2(place.M12, place.M11) * 180 / MathF.PI,
                new Vector2(float.Hypot(place.M11, place.M12), float.Hypot(place.M21, place.M22)));
            canvas.Path(layer.Path, new Paint(layer.Color ?? badge.Ink) { LineWidth = layer.Line });
            canvas.Pop();
        }
        canvas.Pop();
        canvas.Pop();
        canvas.Pop();
    }

    private static Rgba InkOn(Rgba ground) => InkOn(new Color(ground.R / 255f, ground.G / 255f, ground.B / 255f));

    private static Rgba InkOn(Color ground) => IsPale(ground) ? Rgba.Hex(0x10141c) : Rgba.White;

    private static bool IsPale(Color color) => Vector3.Dot(Parts(color), new Vector3(0.30f, 0.59f, 0.11f)) > 0.62f;

    private static Vector3 Parts(Color color) => new(color.R, color.G, color.B);
}
