using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The graphic painted on the grass: a side's badge, beside a caption and a large line of text.</summary>
internal sealed record GroundSheet(TeamInfo Side, string Caption, string Words)
{
    // Metres. The graphic is seen at a shallow angle, so everything on it is drawn tall.
    public const float Width = 27;
    public const float Length = 15;

    private const int Pixels = 36;
    private const float BadgeRoom = 8;
    private const float Margin = 1;

    // Cap height as a fraction of the font size.
    private const float CapitalHeight = 0.7f;

    // These depend on the match, which may change while another core paints.
    private readonly Color field = Badge.ColorInMatch(Side);

    /// <summary>League clubs show their badge on the colour of their shirt lettering.</summary>
    private readonly bool isLeague =
        GameManager.Instance.Kind.Tournament is Defines.TournamentType.PREMIER_LEAGUE or Defines.TournamentType.AUCTION_PREMIER_LEAGUE;

    public static Texture MakeTexture() =>
        new("score on the ground", (int)(Width * Pixels), (int)(Length * Pixels)) { IsSeenAtFlatAngles = true };

    public void Paint(ICanvas canvas, Typeface lettering)
    {
        var badge = Badge.Of(Side);
        canvas.Clear(Rgba.Clear);
        canvas.Push(Vector2.Zero, scale: new Vector2(Pixels));
        canvas.Rectangle(new Area(0, 0, BadgeRoom, Length), (Rgba)(isLeague ? Side.JerseyTextRGB : field == badge.Second ? badge.Field : badge.Second));
        canvas.Rectangle(new Area(BadgeRoom, 0, Width - BadgeRoom, Length), (Rgba)field);
        badge.Paint(canvas, new Vector2(BadgeRoom / 2, Length / 2), new Vector2(6.6f, 11.5f));
        Write(canvas, lettering, Caption, top: 1.7f, height: 3.3f);
        Write(canvas, lettering, Words, top: 6.2f, height: 7);
        canvas.Pop();
    }

    private static void Write(ICanvas canvas, Typeface lettering, string text, float top, float height)
    {
        const float room = Width - BadgeRoom - (2 * Margin);
        const float widest = 1.35f;
        var size = height / CapitalHeight;
        var stretch = MathF.Min(widest, room / (text.Sum(letter => lettering.WidthOf(letter)) * size));
        canvas.Text(text, lettering, size, new Vector2(BadgeRoom + Margin, top + height), Rgba.White, anchor: 0, stretch);
    }
}
