using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Random;

namespace Sulvaret.Game;

/// <summary>A strip of pitch seen from above, with the crease on the left: hard and bare, cracked, or grassy.</summary>
public sealed class PitchSurface : Graphic
{
    private const int Cracks = 7;
    private const int Blades = 150;

    private static readonly Color Sand = Rgb(0xD8BC82);
    private static readonly Color Roller = Rgb(0xCDB077);
    private static readonly Color Clay = Rgb(0xC7985A);
    private static readonly Color Crack = Rgb(0x6E4A22);
    private static readonly Color Lawn = Rgb(0x93A95B);
    private static readonly Color Blade = Rgb(0x557A2D);

    private GameEntryPrefs.PitchType type;

    protected override void OnCreated() => type = Enum.Parse<GameEntryPrefs.PitchType>(Object.Parent!.Name, ignoreCase: true);

    protected override void Draw(Brush brush, Area area)
    {
        // A fixed seed, so that the pattern is the same every frame.
        var random = new RandomSource(11);
        switch (type)
        {
            case GameEntryPrefs.PitchType.Dry:
                brush.Plate(area, Clay);
                for (var i = 0; i < Cracks; i++)
                {
                    DrawCrack(brush, area, area.X + ((i + 0.7f) * area.Width / Cracks), random);
                }
                break;
            case GameEntryPrefs.PitchType.Green:
                brush.Plate(area, Lawn);
                for (var i = 0; i < Blades; i++)
                {
                    var (x, y) = (random.Range(6, area.Width - 10), random.Range(4, area.Height - 16));
                    brush.Plate(new Area(area.X + x, area.Y + y, 2, random.Range(7f, 12f)), Blade, turn: random.Range(-24f, 24f));
                }
                break;
            default:
                brush.Plate(area, Sand);
                for (var y = 8f; y < area.Height - 4; y += 12)
                {
                    brush.Plate(area with { Y = area.Y + y, Height = 2 }, Roller);
                }
                break;
        }
        brush.Plate(area with { X = area.X + (area.Width * 0.16f), Width = 4 }, Color.White);
        foreach (var y in (ReadOnlySpan<float>)[0.14f, 0.86f])
        {
            brush.Plate(new Area(area.X, area.Y + (y * area.Height) - 2, area.Width * 0.16f, 4), Color.White);
        }
    }

    private static void DrawCrack(Brush brush, Area area, float x, RandomSource random)
    {
        const int parts = 5;
        var length = area.Height / parts;
        for (var i = 0; i < parts; i++)
        {
            var next = Math.Clamp(x + random.Range(-13f, 13f), area.X + 4, area.Right - 4);
            var (run, y) = (next - x, area.Y + (i * length));
            var reach = MathF.Sqrt((run * run) + (length * length));
            brush.Plate(
                new Area(((x + next) / 2) - 1.5f, y + ((length - reach) / 2), 3, reach), Crack, turn: -MathF.Atan2(run, length) * 180 / MathF.PI);
            x = next;
        }
    }

    private static Color Rgb(int rgb)
    {
        var color = Rgba.Hex(rgb).ToVector4();
        return new Color(color.X, color.Y, color.Z);
    }
}
