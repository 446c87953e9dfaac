using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.TeamBus;

namespace Sulvaret.Game;

/// <summary>A team bus's livery as one texture: the front, then the door side. It is drawn in metres, measured down from the roof.</summary>
internal sealed class BusLivery(TeamInfo team)
{
    private const int PixelsAMetre = 140;

    private static readonly Vector2 Sheet = new(Width + Length, Roof - Skirt);
    private static readonly Rgba Black = Rgba.Hex(0x0d0f12);

    private readonly Badge badge = Badge.Of(team);
    private readonly Rgba main = Badge.ColorInMatch(team);
    private readonly string name = team.m_DisplayName.ToUpperInvariant();

    private Rgba Stripe => main == (Rgba)badge.Second ? badge.Field : badge.Second;

    private Rgba Ink => main.ToLinear().Y > 0.4f ? Black : Rgba.White;

    /// <summary>The texture coordinates of a point given relative to the body's centre.</summary>
    public static Vector2 PlaceOf(Vector3 point, Vector3 face) =>
        new Vector2(face.X != 0 ? (Width / 2) - point.Z : Width + (Length / 2) + point.X, Math.Clamp((Sheet.Y / 2) - point.Y, 0.03f, Sheet.Y - 0.03f)) / Sheet;

    public Texture Paint(IPainter painter, Typeface lettering)
    {
        var texture = new Texture("bus livery", (int)(Sheet.X * PixelsAMetre), (int)(Sheet.Y * PixelsAMetre)) { IsSeenAtFlatAngles = true };
        painter.Paint(texture, canvas =>
        {
            canvas.Clear(main);
            canvas.Push(Vector2.Zero, scale: new Vector2(PixelsAMetre));
            PaintFront(canvas, lettering);
            // From here on, x is measured from the door.
            canvas.Push(new Vector2(Width + (Length / 2), 0));
            PaintSide(canvas, lettering);
            canvas.Pop();
            canvas.Rectangle(new Area(0, Sheet.Y - 0.14f, Sheet.X, 0.14f), Black);
            canvas.Pop();
        });
        return texture;
    }

    private static Paint Glass(float top, float bottom) =>
        new(Rgba.Hex(0x56768f)) { SecondColor = Rgba.Hex(0x141d28), GradientStart = new(0, top), GradientEnd = new(0, bottom) };

    private void PaintFront(ICanvas canvas, Typeface lettering)
    {
        canvas.Rectangle(new Area(0.12f, 0.25f, Width - 0.24f, 1.9f), Black, 0.18f);
        canvas.Rectangle(new Area(0.2f, 0.72f, Width - 0.4f, 1.34f), Glass(0.6f, 2), 0.12f);
        Write(canvas, lettering, new Vector2(Width / 2, 0.62f), size: 0.36f, room: 1.9f, Rgba.Hex(0xffb52e));
        PaintPassenger(canvas, 0.7f, 2.06f);
        canvas.Rectangle(new Area(0, 2.2f, Width, 0.09f), Stripe);
        canvas.Rectangle(new Area(0.8f, 2.82f, Width - 1.6f, 0.16f), Black, 0.05f);
        badge.Paint(canvas, new Vector2(Width / 2, 2.55f), new Vector2(0.34f, 0.4f));
        foreach (var x in (ReadOnlySpan<float>)[0.2f, Width - 0.75f])
        {
            canvas.Rectangle(new Area(x, 2.52f, 0.55f, 0.24f), Black, 0.08f);
            canvas.Rectangle(new Area(x + 0.04f, 2.56f, 0.47f, 0.14f), Rgba.Hex(0xfffbe8), 0.06f);
        }
    }

    private void PaintSide(ICanvas canvas, Typeface lettering)
    {
        canvas.Path("M-5.7 2.2L-5.7 2.29C-2 2.3 -1.5 3.2 2 3.2L5.7 3.2V2.35C3.5 2.75 1.5 2.75 -0.5 2.5C-2.5 2.25 -4 2.2 -5.7 2.2Z", Stripe);
        canvas.Path("M-5.7 2.08C-2 2.05 1.5 2.95 5.7 2.22", new Paint(Ink) { LineWidth = 0.035f });
        canvas.Path("M-5.55 0.3H5.2Q5.5 0.3 5.5 0.6V1.45H-3.7Q-4.2 1.45 -4.6 1.95H-5.55Z", Black);
        canvas.Path("M-5.47 0.72H-4.3V1.45L-4.65 1.87H-5.47Z", Glass(0.3f, 1.9f));
        for (var window = 0; window < 7; window++)
        {
            var left = -4.2f + (window * 1.38f);
            canvas.Rectangle(new Area(left, 0.38f, 1.3f, 1), Glass(0.2f, 1.45f), 0.05f);
            PaintPassenger(canvas, left + 0.4f + (window % 3 * 0.22f), 1.38f);
        }
        badge.Paint(canvas, new Vector2(-2.05f, 2.15f), new Vector2(0.95f, 1.15f));
        Write(canvas, lettering, new Vector2(3.3f, 2.08f), size: 0.74f, room: 4, Ink);
        foreach (var axle in Axles)
        {
            canvas.Ellipse(new Vector2(axle, Roof - WheelRadius), new Vector2(WheelRadius + 0.09f), Black);
        }
    }

    /// <summary>Head and shoulders behind tinted glass.</summary>
    private static void PaintPassenger(ICanvas canvas, float x, float sill)
    {
        var shade = Black.WithAlpha(0.55f);
        canvas.Ellipse(new Vector2(x, sill - 0.42f), new Vector2(0.1f, 0.125f), shade);
        canvas.Rectangle(new Area(x - 0.17f, sill - 0.29f, 0.36f, 0.29f), shade, 0.09f);
    }

    /// <summary>Draws the team's name, condensed if necessary to fit.</summary>
    private void Write(ICanvas canvas, Typeface lettering, Vector2 foot, float size, float room, Rgba color) =>
        canvas.Text(name, lettering, size, foot, color, stretch: MathF.Min(1.5f, room / (name.Sum(letter => lettering.WidthOf(letter)) * size)));
}
