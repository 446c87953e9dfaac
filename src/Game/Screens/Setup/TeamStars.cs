using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A team's overall strength, as up to five stars in half-star steps.</summary>
public sealed class TeamStars : Graphic
{
    private const int Count = 5;

    private float stars;

    /// <summary>The best teams are rated about 90 out of 100, and the weakest about 55.</summary>
    public static float Of(TeamInfo team)
    {
        const float noStar = 40;
        const float pointsAStar = 10;
        var overall = (team.RatingBat + team.RatingBowl + team.RatingField) / 3f;
        return Math.Clamp(MathF.Round((overall - noStar) / pointsAStar * 2) / 2, 0.5f, Count);
    }

    public void Show(TeamInfo team) => stars = Of(team);

    protected override void Draw(Brush brush, Area area)
    {
        var styles = World.Interface.Styles;
        var step = (area.Width - area.Height) / (Count - 1);
        for (var i = 0; i < Count; i++)
        {
            var icon = styles.Icon(stars >= i + 1 ? "star" : stars > i ? "star half" : "star open");
            brush.Vector(icon, area with { X = area.X + (i * step), Width = area.Height }, Color);
        }
    }
}
