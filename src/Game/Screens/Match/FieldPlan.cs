using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The men and every place that they may take, drawn over the ground itself; the men can be dragged.</summary>
public sealed class FieldPlan : Graphic, IPointerTarget
{
    /// <summary>Metres from the middle of the pitch to the plan's edge.</summary>
    public const float Reach = 85;

    private const float ManSize = 40;
    private const float PlaceSize = 12;
    private const float Grip = 40;

    /// <summary>Of his way to a new place, a man has this share left after a second.</summary>
    private const float LeftAfterSecond = 0.0003f;

    private readonly Vector3[] men = new Vector3[PresetFieldingArrangement.kNumberOfFilder];

    private static readonly string[] Numbers = ["1", "2", "3", "4", "5", "6", "7", "8", "9"];

    private TextStyle lettering = null!;
    private Text place = null!;
    private Color kit;
    private Color ink;
    private Color forbidden;
    private Color mute;
    private Color chosen;
    private bool isNew;
    private int held = -1;
    private Vector2 pointer;

    /// <summary>A man was let go at a point of the view.</summary>
    public event Action<int, Vector3>? Dropped;

    /// <summary>Whom the keys move.</summary>
    public int Selected { get; set; }

    private static PresetFieldingArrangement Field => GamePlayController.Instance.objFieldingArrangement;

    private Area Bounds => Object.RequireComponent<Element>().Bounds;

    protected override void OnCreated()
    {
        place = Object.Parent!.FindChild("Place")!.RequireComponent<Text>();
        var styles = World.Interface.Styles;
        lettering = styles.Text("strong") with { Size = 30 };
        (mute, chosen, forbidden) = (styles.Color("Chalk"), styles.Color("Yellow"), styles.Color("Ball"));
    }

    protected override void OnEnabled()
    {
        isNew = true;
        if (GamePlayController.Existing is { m_MatchInfo: not null } match)
        {
            var badge = Badge.Of(GameManager.Instance.GetTeamInfo(match.m_MatchInfo.OpponentOf(match.m_MatchInfo.CurrentInnings.teamId_Batting))!);
            (kit, ink) = (badge.Field, badge.Ink);
        }
    }

    protected override void OnDisabled() => held = -1;

    protected override void Draw(Brush brush, Area area)
    {
        if (GamePlayController.Existing is not { m_MatchInfo: not null })
        {
            return;
        }
        var inner = area.Width / 2 * PresetFieldingArrangement.k30YardCircleDistance / Reach;
        brush.Outline(Around(area.Centre, inner * 2), mute with { A = 0.7f }, 3, inner);
        for (var i = 0; i < Field.m_FieldingArrangementData.Count; i++)
        {
            brush.Plate(Around(OnPlan(Field.PlaceInView(i)), PlaceSize), mute with { A = 0.45f }, PlaceSize / 2);
        }
        var pointed = held >= 0 ? held : FindMan(World.Interface.PointerPlace);
        if (held >= 0 && Field.WhereTo(OnGround(pointer), held) is var (target, against))
        {
            var color = against is null ? chosen : forbidden;
            brush.Line(OnPlan(men[held]), OnPlan(Field.PlaceInView(target)), 4, color);
            brush.Outline(Around(OnPlan(Field.PlaceInView(target)), ManSize + 16), color, 5, (ManSize / 2) + 8);
            place.Value = against ?? NameOf(target);
        }
        else
        {
            place.Value = pointed < 0 ? Field.FieldName : NameOf((int)Field.fielderType[pointed]);
        }
        var left = isNew ? 0 : MathF.Pow(LeftAfterSecond, World.Clock.RealFrameTime);
        isNew = false;
        for (var man = 0; man < Field.fielderType.Length; man++)
        {
            var goal = Field.PlaceInView((int)Field.fielderType[man]);
            men[man] = goal + ((men[man] - goal) * left);
            DrawMan(brush, man == held ? pointer : OnPlan(men[man]), man, man == pointed || (pointed < 0 && man == Selected));
        }
    }

    private void DrawMan(Brush brush, Vector2 at, int man, bool isPointedAt)
    {
        brush.Plate(Around(at, ManSize + 8), isPointedAt ? chosen : Color.White, (ManSize / 2) + 4);
        brush.Plate(Around(at, ManSize), kit, ManSize / 2);
        brush.Write(Numbers[man], lettering, Around(at, ManSize), Packing.Centre, ink);
    }

    void IPointerTarget.PointerDown(Vector2 point) => (held, pointer) = (FindMan(point), point);

    void IPointerTarget.PointerMove(Vector2 point) => pointer = point;

    void IPointerTarget.PointerUp(Vector2 point, bool isInside)
    {
        var man = held;
        held = -1;
        if (man >= 0 && isInside && FindMan(point) != man)
        {
            men[man] = OnGround(point);
            Dropped?.Invoke(man, OnGround(point));
        }
    }

    private int FindMan(Vector2 point)
    {
        var places = Field.fielderType;
        for (var man = 0; man < places.Length; man++)
        {
            if (Vector2.Distance(OnPlan(Field.PlaceInView((int)places[man])), point) < Grip / 2)
            {
                return man;
            }
        }
        return -1;
    }

    private Vector2 OnPlan(Vector3 place) => Bounds.Centre + (new Vector2(place.X, -place.Z) * (Bounds.Width / 2 / Reach));

    private Vector3 OnGround(Vector2 point)
    {
        var fromCentre = (point - Bounds.Centre) * (Reach * 2 / Bounds.Width);
        return new Vector3(fromCentre.X, 0, -fromCentre.Y);
    }

    private static Area Around(Vector2 centre, float size) => new(centre.X - (size / 2), centre.Y - (size / 2), size, size);

    /// <summary>"DeepMidWicket2" is DEEP MID WICKET.</summary>
    public static string NameOf(int place) =>
        string.Concat(((FielderController.FielderType)place).ToString().TrimEnd('1', '2', '3', '4', '5').Select(static (letter, i) => i > 0 && char.IsUpper(letter) ? " " + letter : letter.ToString()))
            .ToUpperInvariant();
}
