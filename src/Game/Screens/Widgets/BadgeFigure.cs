using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The emblem of a team's badge, drawn large and slightly lighter than its background.</summary>
public sealed class BadgeFigure : Graphic
{
    private VectorImage? figure;

    public void Show(Badge badge, Color field)
    {
        figure = World.Interface.Styles.Icon(badge.Charge);
        Color = new Color(Lighten(field.R), Lighten(field.G), Lighten(field.B));

        static float Lighten(float part) => part + ((1 - part) * 0.1f);
    }

    protected override void Draw(Brush brush, Area area)
    {
        if (figure is not null)
        {
            brush.Vector(figure, area, Color);
        }
    }
}
