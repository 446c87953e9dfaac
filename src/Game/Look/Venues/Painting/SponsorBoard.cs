/*
 * Fills a board with the sponsor's ground colour, draws the device of its style, then fits the
 * name into the remaining width.
 */
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Paints a sponsor's advertising board.</summary>
internal static class SponsorBoard
{
    public static void Paint(ICanvas canvas, Sponsor sponsor, Typeface lettering, float width, float height)
    {
        canvas.Clear(sponsor.Ground);
        // The name's centre, moved right below to clear a device on the left.
        var middle = width / 2;
        switch (sponsor.Style)
        {
            case SponsorStyle.Slanted:
                canvas.Path($"M0 0H150L70 {height}H0Z", sponsor.Ink.WithAlpha(0.24f));
                middle += 40;
                break;
            case SponsorStyle.Underlined:
                canvas.Rectangle(new Area(0, height - 30, width, 12), sponsor.Ink);
                break;
            case SponsorStyle.Crescent:
                canvas.Ellipse(new(104, height / 2), new(66, 66), sponsor.Ink);
                // A second disc in the ground colour cuts the first into a crescent.
                canvas.Ellipse(new(124, (height / 2) - 14), new(46, 46), sponsor.Ground);
                middle += 66;
                break;
        }
        // Moving the centre by 40 costs 80 of width, and 70 is margin. A letter is taken as 0.47
        // of the height: VELTRIX at 1024 by 256 gets 874 / 842 = 1.04.
        var room = (width - (2 * MathF.Abs(middle - (width / 2))) - 70) / (sponsor.Name.Length * height * 0.47f);
        canvas.Text(
            sponsor.Name, lettering, height * 0.95f, new(middle, height * 0.83f), sponsor.Ink, stretch: MathF.Min(1.5f, room),
            slant: sponsor.Style == SponsorStyle.Slanted ? -0.2f : 0);
    }
}
