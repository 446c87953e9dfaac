using System.Globalization;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A number on scoreboard plates, one digit each. Unused leading plates are left blank.</summary>
public sealed class PlateNumber : Graphic
{
    private const int Places = 4;
    private const float Gap = 4;

    private TextStyle style = null!;
    private Color plate;

    public int Value { get; set; }

    protected override void OnCreated()
    {
        style = World.Interface.Styles.Text("figure") with { Size = 84 };
        plate = World.Interface.Styles.Color("Board");
    }

    protected override void Draw(Brush brush, Area area)
    {
        Span<char> figures = stackalloc char[12];
        Value.TryFormat(figures, out var count, default, CultureInfo.InvariantCulture);
        var places = Math.Max(Places, count);
        var width = (area.Width - (Gap * (places - 1))) / places;
        for (var i = 0; i < places; i++)
        {
            var place = area with { X = area.X + (i * (width + Gap)), Width = width };
            var figure = i - (places - count);
            brush.Plate(place, figure < 0 ? plate with { A = 0.45f } : plate, 4);
            if (figure >= 0)
            {
                brush.Write(figures.Slice(figure, 1), style, place, Packing.Centre, Color.White);
            }
        }
    }
}
