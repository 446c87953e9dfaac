/*
 * Builds the field's texture in two passes. Paint first has the painter draw the sponsor's name
 * through PaintMarks, then copies those pixels and lets PixelMap replace each one with the result
 * of ColorAt. ColorAt layers grass, worn strips, run-ups and the surroundings, and blends the
 * copied mark in last, so the name lies over everything else. MownAt supplies the mowing value,
 * which is pulled to a neutral 0.5 wherever stripes should not show.
 */
using System.Runtime.CompilerServices;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Paints the whole field from above, with +z at the top: grass, mowing stripes, the worn square and sponsors' names. Alpha holds the
/// mowing direction.
/// </summary>
internal sealed class OutfieldPicture(VenueLook venue, IPainter painter, Typeface lettering)
{
    /// <summary>Metres from edge to edge.</summary>
    public const float Extent = 230;

    private const int Size = 2048;

    // The square: a row of full-width pitches.
    private const float SquareHalfWidth = 16.8f;
    private const float SquareHalfLength = 12.6f;
    private const float StripWidth = 3.05f;

    private static readonly Vector3 DryGrass = new(0.21f, 0.215f, 0.075f);
    private static readonly Vector3 Straw = new(0.30f, 0.28f, 0.13f);
    private static readonly Vector3 Tarmac = new(0.16f, 0.17f, 0.18f);

    public Texture Paint()
    {
        var texture = new Texture("outfield", Size, Size) { IsSeenAtFlatAngles = true };
        painter.Paint(texture, PaintMarks);
        // The marks are read from this copy, since the fill writes its colours into the texture's
        // own pixels.
        var marks = (byte[])texture.Pixels.Clone();
        PixelMap.Fill(texture, (column, row) =>
        {
            var at = ((row * Size) + column) * 4;
            return ColorAt(column, row, new Rgba(marks[at], marks[at + 1], marks[at + 2], marks[at + 3]));
        });
        return texture;
    }

    [MethodImpl(Grain.Hot)]
    private Rgba ColorAt(int column, int row, Rgba mark)
    {
        // Converts pixel centres to metres, about 0.11 m apart. Column 0 is x = -114.94 and row 0
        // is z = +114.94, because rows run downwards while z runs up.
        var (x, z) = ((((column + 0.5f) / Size) - 0.5f) * Extent, (0.5f - ((row + 0.5f) / Size)) * Extent);
        var beyondRope = MathF.Sqrt((x * x) + (z * z)) - GroundPlan.Rope;
        var patches = Grain.Cloudy((x * 0.5f) + 9, (z * 0.5f) + 9, 4);
        var grass = venue.Grass * (0.86f + (0.28f * Grain.Cloudy((x * 0.06f) + 50, (z * 0.06f) + 50, 4)))
            * (0.86f + (0.28f * patches)) * (0.82f + (0.36f * Grain.Cloudy((x * 1.7f) + 19, (z * 1.7f) + 5, 3)));
        grass = Vector3.Lerp(grass, DryGrass, 0.22f * Ease.Smooth(0.52f, 0.8f, Grain.Cloudy(x * 0.035f, (z * 0.035f) + 20)));

        var mown = MownAt(x, z, beyondRope);
        var square = Ease.Smooth(SquareHalfWidth, SquareHalfWidth - 0.6f, MathF.Abs(x)) * Ease.Smooth(SquareHalfLength, SquareHalfLength - 0.6f, MathF.Abs(z));
        if (square > 0)
        {
            // Each strip has a different amount of wear.
            var use = MathF.Abs(MathF.Sin((MathF.Floor((x / StripWidth) + 0.5f) * 2.3f) + 0.5f));
            var strip = Vector3.Lerp(venue.Grass * 1.15f, Straw, 0.08f + (0.34f * use * use * (0.6f + (0.6f * patches))));
            grass = Vector3.Lerp(grass, strip, square * 0.85f);
            mown = float.Lerp(mown, 0.5f, square);
        }
        grass = Vector3.Lerp(grass, Straw * 0.9f, 0.56f * patches * RunUpAt(x, z));

        var apron = Ease.Smooth(3.6f, 4.1f, beyondRope);
        grass = Vector3.Lerp(grass, venue.Surroundings == Surroundings.City ? Tarmac * (0.85f + (0.3f * patches)) : venue.Grass * 0.82f, apron);
        mown = float.Lerp(mown, 0.5f, apron);

        // The same patches that vary the grass thin the paint, down to 78 percent of its cover, so
        // the lettering looks worn into the turf.
        var cover = mark.A / 255f * (0.78f + (0.22f * patches));
        grass = Vector3.Lerp(grass, mark.ToLinear() * 0.72f, cover * 0.88f);
        return Rgba.FromLinear(grass, float.Lerp(mown, 0.5f, cover));
    }

    [MethodImpl(Grain.Hot)]
    private float MownAt(float x, float z, float beyondRope)
    {
        switch (venue.Mowing)
        {
            case Mowing.Checks:
                const float slant = 0.7071f;
                // The slant turns x + z and x - z into metres along the two diagonals. Each set
                // repeats every 11 m, and averaging them gives 0, 0.5 or 1.
                return (0.5f * Band((x + z) * slant / 11)) + (0.5f * Band((x - z) * slant / 11));
            case Mowing.Rings:
                return Band(MathF.Sqrt((x * x) + (z * z)) / 10.6f);
            default:
                var ring = Ease.Smooth(-7.5f, -7, beyondRope);
                // The shift of 0.25 centres a light band on x = 0, from -2.6 to 2.6 m. The last 7
                // m inside the rope get a steady 0.75 instead of stripes.
                return float.Lerp(Band((x / 10.4f) + 0.25f), 0.75f, ring);
        }
    }

    /// <summary>1 on every other band, with soft edges.</summary>
    private static float Band(float x)
    {
        const float edge = 0.05f;
        // Taking off the floor keeps the fraction between 0 and 1 for negative x too: -0.3 becomes
        // 0.7, which is a dark band.
        x -= MathF.Floor(x);
        return Ease.Smooth(0, edge, x) * (1 - Ease.Smooth(0.5f, 0.5f + edge, x));
    }

    /// <summary>Wear from the run-ups, on both sides of the stumps at each end.</summary>
    [MethodImpl(Grain.Hot)]
    private static float RunUpAt(float x, float z)
    {
        var along = MathF.Abs(z);
        // Full wear lies within 0.3 m of x = 1.3 on either side. It builds up between 11 and 13 m
        // from the middle and fades out by 24 m.
        return Ease.Smooth(1.5f, 0.3f, MathF.Abs(MathF.Abs(x) - 1.3f)) * Ease.Smooth(11, 13, along) * Ease.Smooth(24, 13, along);
    }

    /// <summary>Draws in metres from the centre, with +z up.</summary>
    private void PaintMarks(ICanvas canvas)
    {
        const float scale = Size / Extent;
        // This push has to come first: it moves the origin to the middle and sets 8.9 pixels to
        // the metre, so that the half turn below swings the name to the other end.
        canvas.Push(new(Size / 2f, Size / 2f), scale: new(scale, scale));
        foreach (var turn in (ReadOnlySpan<float>)[0, 180])
        {
            canvas.Push(Vector2.Zero, turn);
            PaintName(canvas);
            canvas.Pop();
        }
        canvas.Pop();
    }

    /// <summary>Oriented to be read from the cameras at the far end of the pitch.</summary>
    private void PaintName(ICanvas canvas)
    {
        const float letterHeight = 5.2f;
        const float fromMiddle = 31;
        var sponsor = Sponsors.All[venue.GrassSponsor];
        canvas.Text(
            sponsor.Name, lettering, letterHeight / 0.7f, new(0, -fromMiddle), Rgba.White.WithAlpha(0.92f), stretch: 1.35f,
            slant: sponsor.Style == SponsorStyle.Slanted ? -0.2f : 0);
        canvas.Rectangle(new Area(-11.5f, -fromMiddle + 0.9f, 23, 0.55f), sponsor.Ground.WithAlpha(0.92f));
    }
}
