using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A headline whose numbers are drawn on scoreboard plates, one digit per plate.</summary>
public sealed class PlateSentence : Graphic
{
    private const float LargestText = 176;
    private const float PlateToText = 1.11f;
    private const float PlateWidthToText = 0.69f;
    private const float Blank = 0.2f;

    private const float FallTime = 0.16f;
    private const float BetweenPlates = 0.06f;

    private TextStyle style = null!;
    private Color ink;
    private double hungUpAt;

    public string Value { get; set; } = "";

    protected override void OnEnabled()
    {
        hungUpAt = World.Clock.RealTime + BetweenPlates;
        if (Value.Any(char.IsAsciiDigit))
        {
            SoundManager.Instance.PlayPlate();
        }
    }

    protected override void OnCreated()
    {
        style = World.Interface.Styles.Text("figure") with { HasEqualFigures = false };
        ink = World.Interface.Styles.Color("Ink");
    }

    protected override void Draw(Brush brush, Area area)
    {
        var size = LargestText;
        var width = Set(brush, area, size, isDrawn: false);
        if (width > area.Width)
        {
            size *= area.Width / width;
        }
        Set(brush, area, size, isDrawn: true);
    }

    private float Set(Brush brush, Area area, float size, bool isDrawn)
    {
        var type = style with { Size = size };
        var x = area.X;
        foreach (var range in Value.AsSpan().Split(' '))
        {
            var word = Value.AsSpan()[range];
            var isNumber = word.Length > 0 && char.IsAsciiDigit(word[0]);
            var width = isNumber ? word.Length * (size * PlateWidthToText + 8) - 8 : brush.WidthOf(word, type);
            if (isDrawn && isNumber)
            {
                for (var i = 0; i < word.Length; i++)
                {
                    var (plate, height) = (size * PlateWidthToText, size * PlateToText);
                    var place = new Area(x + (i * (plate + 8)), area.Centre.Y - (height / 2), plate, height);
                    brush.Plate(place, Color.White, 5);
                    // The digits drop into their plates from above, last digit first.
                    var fallen = World.Interface.Motion.Progress(hungUpAt + ((word.Length - 1 - i) * BetweenPlates), FallTime);
                    brush.Write(
                        word.Slice(i, 1), type, place.Moved(0, (fallen - 1) * height * 0.4f), Packing.Centre, ink with { A = fallen });
                }
            }
            else if (isDrawn)
            {
                brush.Write(word, type, area with { X = x, Width = width + 2 }, Packing.Start, Color);
            }
            x += width + (size * Blank);
        }
        return x - (size * Blank) - area.X;
    }
}
