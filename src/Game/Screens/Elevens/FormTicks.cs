using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A player's recent matches as bars, latest on the right. A slot with no match yet is drawn as a stub.</summary>
public sealed class FormTicks : Graphic
{
    private const float Gap = 4;
    private const float Foot = 4;

    public IReadOnlyList<PlayerDeed> Matches { get; set; } = [];

    protected override void Draw(Brush brush, Area area)
    {
        var width = (area.Width - (Gap * (PlayerForm.MatchesKept - 1))) / PlayerForm.MatchesKept;
        var color = ColorOn(brush);
        for (var i = 0; i < PlayerForm.MatchesKept; i++)
        {
            var match = i - PlayerForm.MatchesKept + Matches.Count;
            var height = match < 0 ? Foot : Foot + ((area.Height - Foot) * Matches[match].Worth);
            brush.Plate(
                new Area(area.X + (i * (width + Gap)), area.Bottom - height, width, height), match < 0 ? color with { A = color.A * 0.3f } : color);
        }
    }
}
