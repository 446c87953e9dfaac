using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Where everybody stands, seen from above with the striker's end at the top.</summary>
public sealed class FieldMap : Graphic
{
    /// <summary>Metres from the middle of the pitch to the map's edge.</summary>
    private const float Reach = 85;

    private const float DotSize = 14;

    // The pitch is drawn longer than it is, or the men on it would merge.
    private const float PitchStretch = 1.5f;
    private const float PitchHalf = 10;

    [Child("Panel")]
    private readonly Element map = null!;

    [Child("Image/TextFielding")]
    private readonly Text label = null!;

    private Color ground;
    private Color pitch;
    private Color batsman;

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        (ground, pitch, batsman) = (styles.Color("Board") with { A = 0.82f }, styles.Color("Mute"), styles.Color("Yellow"));
    }

    protected override void Draw(Brush brush, Area area)
    {
        if (GamePlayController.Existing is not { } match)
        {
            return;
        }
        label.Value = match.fieldingArrangement.FieldName;
        area = map.OwnBounds;
        var radius = area.Width / 2;
        brush.Plate(area, ground, radius);
        brush.Outline(area.Inset(6), Color.White, 2, radius - 6);
        var inner = radius * Defines.k30YardCircleDistance / Reach;
        brush.Outline(new Area(area.Centre.X - inner, area.Centre.Y - inner, inner * 2, inner * 2), pitch with { A = 0.5f }, 2, inner);
        var length = radius * PitchHalf * PitchStretch / Reach;
        brush.Plate(new Area(area.Centre.X - 4, area.Centre.Y - length, 8, length * 2), pitch, 2);

        foreach (var fielder in match.m_FieldingManager.m_Fielders)
        {
            Dot(brush, area, fielder.Object, Color.White);
        }
        Dot(brush, area, match.m_BowlerController.Object, Color.White);
        Dot(brush, area, match.m_KeeperController.Object, Color.White);
        foreach (var man in match.m_BatsmanController.m_BatsmanObjects)
        {
            Dot(brush, area, man, batsman);
        }
    }

    private static void Dot(Brush brush, Area area, SceneObject man, Color color)
    {
        var place = man.Position;
        if (MathF.Abs(place.Z) < PitchHalf * 1.2f && MathF.Abs(place.X) < 3)
        {
            place.Z *= PitchStretch;
        }
        var onMap = new Vector2(place.X, -place.Z) * (area.Width / 2 / Reach);
        // Whoever leaves the field stays on the edge of the map.
        var edge = (area.Width / 2) - DotSize;
        if (onMap.Length() > edge)
        {
            onMap = Vector2.Normalize(onMap) * edge;
        }
        var at = area.Centre + onMap;
        brush.Plate(new Area(at.X - (DotSize / 2), at.Y - (DotSize / 2), DotSize, DotSize), color, DotSize / 2);
    }
}
