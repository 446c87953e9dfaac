using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The field from above with every place that a man may take; the men can be dragged.</summary>
public sealed class FieldPlan : Graphic, IPointerTarget
{
    /// <summary>Metres from the middle of the pitch to the plan's edge.</summary>
    private const float Reach = 85;

    private const float ManSize = 40;
    private const float PlaceSize = 12;
    private const float Grip = 40;

    private static readonly Vector2 Pitch = new(14, 200);

    private Text place = null!;
    private Color ground;
    private Color mute;
    private Color chosen;
    private int held = -1;
    private Vector2 pointer;

    /// <summary>A man was let go at a point of the view.</summary>
    public event Action<int, Vector3>? Dropped;

    private static PresetFieldingArrangement Field => GamePlayController.Instance.objFieldingArrangement;

    private Area Bounds => Object.RequireComponent<Element>().Bounds;

    protected override void OnCreated()
    {
        place = Object.Parent!.FindChild("Place")!.RequireComponent<Text>();
        var styles = World.Interface.Styles;
        (ground, mute, chosen) = (styles.Color("Board") with { A = 0.9f }, styles.Color("Mute"), styles.Color("Yellow"));
    }

    protected override void OnDisabled() => held = -1;

    protected override void Draw(Brush brush, Area area)
    {
        if (GamePlayController.Existing is not { m_MatchInfo: not null })
        {
            return;
        }
        var radius = area.Width / 2;
        brush.Plate(area, ground, radius);
        brush.Outline(area.Inset(8), Color.White, 3, radius - 8);
        var inner = radius * PresetFieldingArrangement.k30YardCircleDistance / Reach;
        brush.Outline(Around(area.Centre, inner * 2), mute with { A = 0.6f }, 3, inner);
        brush.Plate(new Area(area.Centre.X - (Pitch.X / 2), area.Centre.Y - (Pitch.Y / 2), Pitch.X, Pitch.Y), mute, 3);
        for (var i = 0; i < Field.m_FieldingArrangementData.Count; i++)
        {
            brush.Plate(Around(OnPlan(Field.PlaceInView(i)), PlaceSize), mute with { A = 0.5f }, PlaceSize / 2);
        }
        var nearest = held >= 0 ? held : FindMan(World.Interface.PointerPlace);
        for (var man = 0; man < Field.fielderType.Length; man++)
        {
            var at = man == held ? pointer : OnPlan(Field.PlaceInView((int)Field.fielderType[man]));
            brush.Plate(Around(at, ManSize), man == nearest ? chosen : Color.White, ManSize / 2);
        }
        place.Value = nearest < 0 ? Field.FieldName : NameOf(Field.fielderType[nearest]);
    }

    void IPointerTarget.PointerDown(Vector2 point) => (held, pointer) = (FindMan(point), point);

    void IPointerTarget.PointerMove(Vector2 point) => pointer = point;

    void IPointerTarget.PointerUp(Vector2 point, bool isInside)
    {
        var man = held;
        held = -1;
        if (man >= 0 && isInside && FindMan(point) != man)
        {
            var fromCentre = (point - Bounds.Centre) * (Reach * 2 / Bounds.Width);
            Dropped?.Invoke(man, new Vector3(fromCentre.X, 0, -fromCentre.Y));
        }
    }

    private int FindMan(Vector2 point)
    {
        var men = Field.fielderType;
        for (var man = 0; man < men.Length; man++)
        {
            if (Vector2.Distance(OnPlan(Field.PlaceInView((int)men[man])), point) < Grip / 2)
            {
                return man;
            }
        }
        return -1;
    }

    private Vector2 OnPlan(Vector3 place) => Bounds.Centre + (new Vector2(place.X, -place.Z) * (Bounds.Width / 2 / Reach));

    private static Area Around(Vector2 centre, float size) => new(centre.X - (size / 2), centre.Y - (size / 2), size, size);

    /// <summary>"DeepMidWicket2" is DEEP MID WICKET.</summary>
    private static string NameOf(FielderController.FielderType type) =>
        string.Concat(type.ToString().TrimEnd('1', '2', '3', '4', '5').Select(static (letter, i) => i > 0 && char.IsUpper(letter) ? " " + letter : letter.ToString()))
            .ToUpperInvariant();
}
