using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A kit item's colours side by side, or its icon if it has no colours.</summary>
public sealed class KitColors : Graphic
{
    private Color[] colors = [];
    private VectorImage sign = null!;

    public void Show(StoreData item)
    {
        sign = World.Interface.Styles.Icon(KitRow.IconOf(item.ProductType));
        colors = [.. item.Colors.Distinct()];
    }

    protected override void Draw(Brush brush, Area area)
    {
        if (colors.Length == 0)
        {
            brush.Vector(sign, sign.FitInto(area), brush.Ink);
            return;
        }
        var width = area.Width / colors.Length;
        for (var i = 0; i < colors.Length; i++)
        {
            brush.Plate(area with { X = area.X + (i * width), Width = width }, colors[i], 0);
        }
        brush.Outline(area, brush.Ink, 2, 0);
    }
}
