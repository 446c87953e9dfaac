/*
 * Paints one array texture whose layer index is the Surface value, followed by a layer for each
 * sponsor. Paint goes through the layers in one of two ways: Fill computes a grey for each pixel
 * from a brightness function, and Draw hands a canvas to a painting method through the painter.
 * Both write into the same texture field, which Paint returns at the end. Because the texture
 * repeats, most patterns use steps that divide the width, and the noise is blended at its edge.
 */
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Paints the buildings' array texture, with a layer for each <see cref="Surface"/> and each sponsor.</summary>
internal sealed class SurfacePictures(IPainter painter, Typeface lettering)
{
    /// <summary>
    /// Steps of 32, 64, 128, 256 and 512 divide this exactly. Many positions below are plain pixel
    /// numbers, so changing the size means revising them.
    /// </summary>
    private const int Width = 1024;
    private const int Height = 256;

    /// <summary>
    /// Sponsors take the layers from FirstSponsor on, so other surfaces must have lower values or
    /// their layers would be overwritten.
    /// </summary>
    private readonly Texture texture = new("surfaces", Width, Height, (int)Surface.FirstSponsor + Sponsors.Count)
    {
        Repeats = true, IsPremultiplied = true,
    };

    public Texture Paint()
    {
        Fill(Surface.Plain, static (_, _) => 1);
        // Fine mottling, less broad dark stains that appear only where the coarser noise rises
        // above 0.6.
        Fill(Surface.Concrete, static (x, y) => 0.86f + (0.14f * Spots(x, y, 40, 12)) - (0.10f * Ease.Smooth(0.6f, 0.9f, Spots(x, y, 9, 3))));
        // A ridge every 64 pixels: 5 dark, 5 bright and 54 in between, which makes 16 across the
        // layer.
        Fill(Surface.RoofSheets, static (x, y) => (x % 64 < 5 ? 0.68f : x % 64 < 10 ? 1 : 0.90f) * (0.94f + (0.06f * Spots(x, y, 20, 6))));
        // Dark joints every 256 pixels across and 128 down divide the layer into four by two
        // panels.
        Fill(Surface.Cladding, static (x, y) => (x % 256 < 7 || y % 128 < 5 ? 0.62f : 0.90f) * (0.84f + (0.16f * Spots(x, y, 14, 9))));
        Fill(Surface.RoofUnderside, static (x, y) => Purlins(x, y) * 0.93f);
        Fill(Surface.Turf, static (x, y) => 0.62f + (0.16f * Spots(x, y, 13, 4)) + (0.22f * Spots(x, y, 300, 70)));
        Draw(Surface.Seats, PaintSeats);
        Draw(Surface.Glass, PaintGlass);
        Draw(Surface.Housefront, PaintHousefront);
        Draw(Surface.Lamps, PaintLamps);
        Draw(Surface.Lattice, PaintLattice);
        Draw(Surface.Railing, PaintRailing);
        Draw(Surface.Trees, PaintTrees);
        Draw(Surface.Flag, PaintFlag);
        Draw(Surface.Clock, PaintClock);
        for (var i = 0; i < Sponsors.Count; i++)
        {
            // Declared inside the loop, so that each lambda captures its own sponsor.
            var sponsor = Sponsors.All[i];
            Draw(Surface.FirstSponsor + i, canvas => SponsorBoard.Paint(canvas, sponsor, lettering, Width, Height));
        }
        return texture;
    }

    /// <summary>
    /// Gives red, green and blue the same value, so these layers carry brightness without hue.
    /// </summary>
    private void Fill(Surface surface, Func<int, int, float> brightness) => PixelMap.Fill(texture, (x, y) =>
    {
        var grey = brightness(x, y);
        return Rgba.From(grey, grey, grey);
    }, (int)surface);

    private void Draw(Surface surface, Action<ICanvas> paint) => painter.Paint(texture, paint, (int)surface);

    /// <summary>Noise that tiles horizontally.</summary>
    private static float Spots(float x, float y, int across, int down)
    {
        var (u, v) = (x / Width, y / Height * down);
        // Over the last fifth of the width the noise fades into the noise from one full width
        // earlier. At u = 1 that is Blobs(0, v), exactly the value at u = 0, so the edges meet.
        // Nothing similar is done vertically.
        var (own, next) = (Grain.Blobs(u * across, v), Grain.Blobs((u - 1) * across, v));
        return own + ((next - own) * Ease.Smooth(0.8f, 1, u));
    }

    private static float Purlins(int x, int y)
    {
        // Main beams come first and so interrupt the smaller ones: 14 bright pixels, then 8 of
        // shadow, every 512.
        var main = x % 512;
        if (main < 22)
        {
            return main < 14 ? 1.08f : 0.5f;
        }
        // Cross beams start at rows 0, 85, 170 and 255. The last is a single row, which joins row
        // 0 where the texture repeats.
        var beam = y % 85;
        return beam < 9 ? 1.05f : beam < 16 ? 0.55f : x % 128 < 4 ? 0.70f : 0.86f;
    }

    /// <summary>Fourteen seats in 8 metres, seen from the front.</summary>
    private static void PaintSeats(ICanvas canvas)
    {
        // About 73.1 pixels, kept as a fraction so that fourteen seats fill the width exactly.
        const float pitch = Width / 14f;
        canvas.Clear(new Rgba(95, 95, 98));
        for (var i = 0; i < 14; i++)
        {
            var x = i * pitch;
            canvas.Rectangle(new Area(x + 7, 62, pitch - 14, 184), new Rgba(150, 150, 150), 10);
            canvas.Rectangle(new Area(x + 9, 64, pitch - 18, 96), new Rgba(238, 238, 238), 10);
            canvas.Rectangle(new Area(x + 7, 170, pitch - 14, 70), new Rgba(222, 222, 222), 8);
            // Drawn last, over the back and the seat, as the dark gap between them.
            canvas.Rectangle(new Area(x + 7, 156, pitch - 14, 14), new Rgba(110, 110, 110));
        }
        canvas.Rectangle(new Area(0, 0, Width, 26), new Rgba(200, 200, 200));
    }

    /// <summary>A row of four windows with people and lights behind them.</summary>
    private static void PaintGlass(ICanvas canvas)
    {
        // A fixed seed gives the same people on every run. One sequence serves all four windows,
        // so an extra draw changes everything after it.
        var chance = new Random(3);
        canvas.Clear(new Rgba(150, 152, 156));
        for (var window = 0; window < 4; window++)
        {
            var x = window * 256;
            var dusk = new Paint(new Rgba(70, 82, 96)) { SecondColor = new Rgba(38, 44, 54), GradientStart = new(0, 30), GradientEnd = new(0, 220) };
            canvas.Rectangle(new Area(x + 10, 34, 236, 190), dusk);
            canvas.Rectangle(new Area(x + 14, 40, 228, 22), new Rgba(255, 226, 170, (byte)(90 + chance.Next(150))));
            for (var person = 0; person < 5; person++)
            {
                // From 32 to 221 within the window; with a body 14 to either side, people stay
                // inside the pane, which spans 10 to 246.
                var at = x + 32 + chance.Next(190);
                var tone = (byte)(60 + chance.Next(120));
                canvas.Ellipse(new(at, 168), new(9, 12), new Rgba(tone, (byte)(tone * 0.75f), (byte)(tone * 0.6f)));
                canvas.Rectangle(new Area(at - 14, 180, 28, 44), new Rgba((byte)(50 + chance.Next(120)), 66, 82), 8);
            }
            // The window bar comes after the people, to stand in front of them.
            canvas.Rectangle(new Area(x + 126, 34, 5, 190), new Rgba(150, 152, 156));
        }
        // Covers the bottom edge of the panes and bodies, which reach 224.
        canvas.Rectangle(new Area(0, 222, Width, 34), new Rgba(210, 212, 214));
        canvas.Rectangle(new Area(0, 0, Width, 20), new Rgba(225, 226, 228));
    }

    /// <summary>A storey of a house: framed windows with shutters in a plastered wall.</summary>
    private static void PaintHousefront(ICanvas canvas)
    {
        canvas.Clear(new Rgba(238, 238, 238));
        for (var window = 0; window < 3; window++)
        {
            // Centres at a sixth, a half and five sixths of the width, about 171, 512 and 853.
            var x = (window + 0.5f) * Width / 3;
            // The shutters are one rectangle behind the frame: 148 against 92 leaves 28 showing on
            // each side.
            canvas.Rectangle(new Area(x - 74, 66, 148, 122), new Rgba(112, 122, 116));
            canvas.Rectangle(new Area(x - 46, 62, 92, 130), new Rgba(250, 250, 250));
            canvas.Rectangle(new Area(x - 38, 70, 76, 114), new Rgba(62, 76, 92));
            canvas.Rectangle(new Area(x - 3, 70, 6, 114), new Rgba(240, 240, 240));
            canvas.Rectangle(new Area(x - 54, 190, 108, 9), new Rgba(205, 205, 205));
        }
    }

    private static void PaintLamps(ICanvas canvas)
    {
        canvas.Clear(new Rgba(70, 76, 84));
        for (var row = 0; row < 6; row++)
        {
            for (var column = 0; column < 8; column++)
            {
                var middle = new Vector2((column + 0.5f) * Width / 8, (row + 0.5f) * Height / 6);
                // The larger, dimmer ellipse remains as a rim around the bright lamp.
                canvas.Ellipse(middle, new(54, 18), new Rgba(150, 165, 180));
                canvas.Ellipse(middle, new(46, 15), new Rgba(240, 247, 255));
            }
        }
    }

    private static void PaintLattice(ICanvas canvas)
    {
        var (beam, brace) = (new Paint(Rgba.White) { LineWidth = 30 }, new Paint(new Rgba(225, 228, 232)) { LineWidth = 24 });
        canvas.Line(new(0, 10), new(Width, 10), beam);
        canvas.Line(new(0, Height - 10), new(Width, Height - 10), beam);
        // Each step draws one brace up and one down, ending at the height where the next begins,
        // so the zigzag also continues across the repeat.
        for (var x = 0; x < Width; x += 256)
        {
            canvas.Line(new(x, Height - 10), new(x + 128, 10), brace);
            canvas.Line(new(x + 128, 10), new(x + 256, Height - 10), brace);
        }
    }

    /// <summary>A handrail over upright bars.</summary>
    private static void PaintRailing(ICanvas canvas)
    {
        for (var x = 0; x < Width; x += 32)
        {
            // Every eighth bar is a thicker post, as 256 is eight steps of 32.
            canvas.Rectangle(new Area(x + 12, 0, x % 256 == 0 ? 14 : 6, Height), new Rgba(205, 210, 216));
        }
        canvas.Rectangle(new Area(0, 0, Width, 26), Rgba.White);
        canvas.Rectangle(new Area(0, Height - 30, Width, 12), new Rgba(220, 224, 228));
    }

    /// <summary>Four trees side by side, leaf by leaf, lighter towards the top and the left.</summary>
    private static void PaintTrees(ICanvas canvas)
    {
        // Drives the scatter of leaves through all four trees; the fixed seed makes the picture
        // repeatable.
        var chance = new Random(7);
        for (var tree = 0; tree < 4; tree++)
        {
            var middle = new Vector2((tree * 256) + 128, 126);
            var isTall = tree == 2;
            var half = isTall ? new Vector2(46, 106) : new Vector2(94, 80);
            // Keeps leaves and twigs within the tree's own 256 pixels, so that none spill into its
            // neighbour. The Pop below must match this.
            canvas.PushClip($"M{tree * 256} 0H{(tree * 256) + 256}V256H{tree * 256}Z");
            var bark = new Paint(new Rgba(70, 56, 42)) { LineWidth = 10, HasRoundEnds = true };
            canvas.Line(new(middle.X, 256), new(middle.X + 3, 150), bark);
            canvas.Line(new(middle.X + 1, 200), new(middle.X + 34, 150), bark with { LineWidth = 6 });
            canvas.Line(new(middle.X + 1, 196), new(middle.X - 30, 144), bark with { LineWidth = 6 });
            const int leaves = 2600;
            for (var i = 0; i < leaves; i++)
            {
                // Leaves cluster on branches, with gaps of sky between them.
                var bough = new Random((tree * 97) + (i % 13));
                var around = bough.NextSingle() * MathF.Tau;
                var boughAt = middle + (new Vector2(MathF.Cos(around), MathF.Sin(around)) * half * (0.30f + (0.34f * bough.NextSingle())));
                // The square root spreads leaves evenly over the disc; without it they would crowd
                // at the centre.
                var (angle, distance) = (chance.NextSingle() * MathF.Tau, MathF.Sqrt(chance.NextSingle()));
                var at = boughAt + (new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * distance * half * 0.42f);
                // 1 at the top of the crown and 0 at the bottom, since y grows downwards.
                var height = Math.Clamp((middle.Y + half.Y - at.Y) / (2 * half.Y), 0, 1);
                // Greatest at an angle of -2.2, which is up and to the left.
                var lit = distance * MathF.Cos(angle + 2.2f);
                // Later leaves are lighter and smaller, so they lie as lit foliage over a dark
                // mass. The light peaks near 1.17, which takes green to about 142, within a byte.
                var light = (0.40f + (0.50f * height) + (0.16f * lit)) * (0.74f + (0.36f * chance.NextSingle())) * (0.6f + (0.4f * i / leaves));
                var size = 2.6f + (chance.NextSingle() * 4.5f * (1.3f - (i / (float)leaves)));
                canvas.Ellipse(at, new(size, size * 0.7f), new Rgba((byte)(102 * light), (byte)(122 * light), (byte)(64 * light)));
            }
            canvas.Pop();
        }
    }

    private static void PaintFlag(ICanvas canvas)
    {
        canvas.Clear(Rgba.White);
        canvas.Rectangle(new Area(0, 85, Width, 86), new Rgba(235, 205, 120));
        // The disc is taller than the band and overlaps it above and below.
        canvas.Ellipse(new(Width / 2, Height / 2), new(150, 84), Rgba.White);
    }

    private static void PaintClock(ICanvas canvas)
    {
        canvas.Clear(new Rgba(250, 248, 240));
        var ink = new Paint(new Rgba(24, 24, 28)) { LineWidth = 9, HasRoundEnds = true };
        // The dial occupies only the leftmost 256 by 256 pixels of the layer.
        var middle = new Vector2(128, 128);
        canvas.Ellipse(middle, new(118, 118), ink);
        for (var hour = 0; hour < 12; hour++)
        {
            var (sin, cos) = MathF.SinCos(hour * MathF.PI / 6);
            canvas.Line(middle + (new Vector2(sin, cos) * 92), middle + (new Vector2(sin, cos) * 108), ink);
        }
        // The short, thick hand and the long, thinner one show roughly half past one.
        canvas.Line(middle, middle + new Vector2(46, -40), ink with { LineWidth = 12 });
        canvas.Line(middle, middle + new Vector2(-10, 86), ink with { LineWidth = 8 });
    }
}
