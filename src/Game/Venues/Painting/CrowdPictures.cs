/*
 * Paints sixteen spectators into one texture and a strip of shirt colours into another. Paint
 * gives each picture a canvas measured in metres and calls Draw, which derives the whole pose from
 * the picture's number and leaves arms and head to DrawArms and DrawHead. Later shapes cover
 * earlier ones, so the order of the calls decides what is hidden. Shirt, Skin and Thing each fill
 * one channel and leave the others zero, which keeps the three materials apart.
 */
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Spectators in poses: red is the shirt, green the skin, blue whatever has its own grey. The shader gives each person
/// colours, so sixteen pictures make a crowd.
/// </summary>
internal static class CrowdPictures
{
    private const int Width = 64;
    private const int Height = 128;
    private const int Count = 16;
    /// <summary>
    /// Numbers 0 to 8 sit, 9 to 12 stand with raised arms, 13 claps, and 14 and 15 hold a sign. The
    /// limits must keep rising in this order, because DrawArms tests them from the highest down.
    /// </summary>
    private const int FirstStanding = 9;
    private const int FirstClapping = 13;
    private const int FirstWithSign = 14;

    // The picture covers one seat.
    private const float MetresWide = 0.56f;

    public static Texture Paint(IPainter painter)
    {
        var texture = new Texture("spectators", Width, Height, Count) { IsPremultiplied = true };
        for (var number = 0; number < Count; number++)
        {
            painter.Paint(texture, canvas =>
            {
                // Puts the origin between the feet, at the middle of the lower edge, and the
                // negative scale turns y upwards. Across, 64 pixels for 0.56 m give about 114
                // pixels a metre, so whatever is more than 0.28 m from the middle is cut off.
                canvas.Push(new(Width / 2, Height), scale: new(Width / MetresWide, -Height / CrowdRows.PersonHeight));
                Draw(canvas, number);
                canvas.Pop();
            }, number);
        }
        return texture;
    }

    /// <summary>What they wear, a pixel each: the first three are the teams' colours, which many choose.</summary>
    public static Texture PaintShirts(Rgba home, Rgba away)
    {
        int[] others =
        [
            0xf0f0ee, 0xe6e4de, 0x2c2f36, 0xb02a2a, 0x5b7fb0, 0xd8c9a8, 0x3c4a5e, 0xf0f0f0, 0x7a8a56, 0xc77a3a, 0x9aa4ae, 0x6a3448, 0xd8e2ea,
        ];
        Rgba[] colors = [home, home.Scaled(0.9f), away, .. others.Select(Rgba.Hex)];
        // Three team colours and thirteen others make a strip of 16 by 1 pixels. Mipmaps would
        // blend neighbouring shirts into colours that aren't in the list.
        var shirts = new Texture("shirts", colors.Length, 1) { HasMipmaps = false };
        PixelMap.Fill(shirts, (column, _) => colors[column]);
        return shirts;
    }

    /// <summary>In metres from the feet, upwards.</summary>
    private static void Draw(ICanvas canvas, int number)
    {
        var isStanding = number >= FirstStanding;
        // Raises the trunk, shoulders and head of those who stand; elbows, hands and sign have
        // heights of their own.
        var lift = isStanding ? 0.42f : 0;
        // Shifts trunk and head sideways by at most 0.025 m, differently for each number: 3 gives
        // 1.11, of which 0.11 remains, and so -0.0195 m.
        var lean = ((number * 0.37f % 1) - 0.5f) * 0.05f;
        if (isStanding)
        {
            canvas.Rectangle(new Area(-0.14f, 0, 0.13f, 0.92f), Thing(0.20f), 0.04f);
            canvas.Rectangle(new Area(0.01f, 0, 0.13f, 0.92f), Thing(0.17f), 0.04f);
        }
        else
        {
            canvas.Rectangle(new Area(-0.15f, 0.05f, 0.12f, 0.45f), Thing(0.16f), 0.03f);
            canvas.Rectangle(new Area(0.03f, 0.05f, 0.12f, 0.45f), Thing(0.18f), 0.03f);
            canvas.Rectangle(new Area(-0.17f, 0.42f, 0.34f, 0.16f), Thing(0.30f), 0.06f);
        }
        canvas.Rectangle(new Area(-0.195f + lean, 0.50f + lift, 0.39f, 0.52f), Shirt(0.66f), 0.13f);
        canvas.Rectangle(new Area(-0.175f + lean, 0.58f + lift, 0.27f, 0.43f), Shirt(0.98f), 0.12f);
        if (number % 4 == 1)
        {
            canvas.Rectangle(new Area(-0.16f + lean, 0.74f + lift, 0.32f, 0.07f), Thing(0.8f));
        }
        DrawArms(canvas, number, 0.93f + lift);
        DrawHead(canvas, number, lean, lift);
        if (number >= FirstWithSign)
        {
            // The sign comes last and spans 1.56 to 1.82 m, so it covers the hands, which DrawArms
            // puts at 1.66 m.
            canvas.Rectangle(new Area(-0.25f, 1.56f, 0.5f, 0.26f), Thing(0.95f));
            canvas.Rectangle(new Area(-0.18f, 1.66f, 0.36f, 0.07f), Shirt(0.9f));
        }
    }

    private static void DrawArms(ICanvas canvas, int number, float shoulder)
    {
        // Elbows and hands are measured from the feet with the standing height included, so lift
        // must not be added to them. The first match wins: 14 would also satisfy the two tests
        // below its own. The loop mirrors the pair for the other side.
        var (elbow, hand) = number switch
        {
            >= FirstWithSign => (new Vector2(0.20f, 1.50f), new Vector2(0.20f, 1.66f)),
            >= FirstClapping => (new Vector2(0.22f, 1.20f), new Vector2(0.02f, 1.38f)),
            >= FirstStanding => (new Vector2(0.23f, 1.52f), new Vector2(0.20f - (0.1f * (number % 2)), 1.79f)),
            _ when number % 3 == 0 => (new Vector2(0.21f, 0.72f), new Vector2(0.06f, 0.60f)),
            _ when number % 3 == 1 => (new Vector2(0.20f, 0.74f), new Vector2(0.03f, 0.86f)),
            _ => (new Vector2(0.21f, 0.70f), new Vector2(0.12f, 0.52f)),
        };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var (bend, end) = (elbow with { X = elbow.X * side }, hand with { X = hand.X * side });
            canvas.Line(new(side * 0.175f, shoulder), bend, Shirt(0.82f) with { LineWidth = 0.085f, HasRoundEnds = true });
            canvas.Line(bend, end, Skin(0.85f) with { LineWidth = 0.06f, HasRoundEnds = true });
            canvas.Ellipse(end, new(0.04f, 0.04f), Skin(1));
        }
    }

    private static void DrawHead(ICanvas canvas, int number, float lean, float lift)
    {
        canvas.Rectangle(new Area(-0.045f + lean, 0.98f + lift, 0.09f, 0.1f), Skin(0.62f));
        canvas.Ellipse(new(lean, 1.15f + lift), new(0.102f, 0.128f), Skin(0.92f));
        canvas.Ellipse(new(lean - 0.02f, 1.16f + lift), new(0.07f, 0.10f), Skin(1));
        var crown = new Vector2(lean, 1.23f + lift);
        // The remainder picks what is on the head: 0 short hair, 1 long hair, 2 a cap in the
        // shirt's colour, 3 a brimmed hat with its own grey. The four raised-arm pictures, 9 to
        // 12, therefore show one of each.
        switch (number % 4)
        {
            case 2:
                canvas.Ellipse(crown, new(0.095f, 0.062f), Shirt(0.9f));
                canvas.Rectangle(new Area(-0.10f + lean, 1.185f + lift, 0.2f, 0.03f), Shirt(0.55f));
                break;
            case 3:
                canvas.Ellipse(crown, new(0.092f, 0.055f), Thing(0.82f));
                canvas.Ellipse(crown - new Vector2(0, 0.035f), new(0.15f, 0.022f), Thing(0.7f));
                break;
            default:
                canvas.Ellipse(crown, new(0.106f, 0.068f), Thing(0.12f));
                if (number % 4 == 1)
                {
                    canvas.Rectangle(new Area(-0.1f + lean, 1.02f + lift, 0.035f, 0.2f), Thing(0.12f));
                    canvas.Rectangle(new Area(0.065f + lean, 1.02f + lift, 0.035f, 0.2f), Thing(0.12f));
                }
                break;
        }
    }

    private static Paint Shirt(float shade) => Rgba.From(shade, 0, 0);

    private static Paint Skin(float shade) => Rgba.From(0, shade, 0);

    private static Paint Thing(float shade) => Rgba.From(0, 0, shade);
}
