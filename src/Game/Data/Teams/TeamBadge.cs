using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Shows a side's badge.</summary>
public sealed class TeamBadge : Graphic
{
    private Badge? badge;
    private VectorImage? charge;

    public void Show(TeamInfo team)
    {
        badge = Badge.Of(team);
        charge = World.Interface.Styles.Icon(badge.Charge);
    }

    protected override void Draw(Brush brush, Area area)
    {
        if (badge is null || charge is null)
        {
            return;
        }
        var box = badge.Ground.Box;
        var scale = MathF.Min(area.Width / box.Width, area.Height / box.Height);
        var place = new Area(
            area.Centre.X - (box.Width * scale / 2), area.Centre.Y - (box.Height * scale / 2), box.Width * scale, box.Height * scale);
        brush.Vector(badge.Ground, place, Color);

        // Where the badge's own middle, (0, 0) in its drawing, has come to lie.
        var (x, y) = (place.X - (box.X * scale), place.Y - (box.Y * scale));
        var size = charge.Box.Width * scale * (badge.IsClub ? 0.70f : 0.66f);
        y += scale * (badge.HasHead ? 12 : badge.HasFoot ? -12 : badge.IsClub ? 0 : -2);
        brush.Vector(charge, new Area(x - (size / 2), y - (size / 2), size, size), badge.Ink);
    }
}
