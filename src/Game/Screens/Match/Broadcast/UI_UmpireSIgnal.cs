using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.UmpireController;

namespace Sulvaret.Game;

/// <summary>While an umpire signals on camera, shows the signal as a pictogram and says what it means.</summary>
public sealed class UI_UmpireSIgnal : Graphic
{
    // The figure is drawn on a grid of 24 units, as icons are.
    private const float Grid = 24;
    private const float Limb = 1.7f;
    private const float Margin = 14;

    private static readonly Vector2 Head = new(12, 6.2f);
    private static readonly Vector2 Hip = new(12, 15);

    // Poses are given for the limb on the left of the screen: elbow then hand, or knee then foot.
    private static readonly Vector4 Down = new(8.9f, 12.6f, 8.6f, 15.6f);
    private static readonly Vector4 Out = new(6.2f, 9.8f, 2.4f, 9.8f);
    private static readonly Vector4 Up = new(8.2f, 5.6f, 7.8f, 1.4f);
    private static readonly Vector4 Bent = new(6, 9.8f, 6, 4.6f);
    private static readonly Vector4 Standing = new(10.5f, 19, 10.3f, 23);

    // Out and not out are deliberately omitted: the pictogram would give the decision away before the umpire does.
    private static readonly Dictionary<Animationindex, Pictogram> Pictograms = new()
    {
        [Animationindex.kBoundary4] = new("FOUR", new(6.4f, 11.6f, 2.6f, 12.6f), Down),
        [Animationindex.kBoundary6] = new("SIX", Up, Up),
        [Animationindex.kWideBall] = new("WIDE", Out, Out),
        [Animationindex.kNoBall] = new("NO BALL", Out, Down),
        [Animationindex.kNoBall_v2] = new("NO BALL", Out, Down),
        [Animationindex.kFreeHit] = new("FREE HIT", new(7, 5.4f, 11.6f, 1.4f), Down),
        [Animationindex.kBye] = new("BYE", Up, Down),
        [Animationindex.kLegBye] = new("LEG BYE", new(7.8f, 12, 6.6f, 14.2f), Down, new(6.4f, 16.4f, 7.4f, 20.4f)),
        [Animationindex.kDeadBall] = new("DEAD BALL", new(7.6f, 13.4f, 15.8f, 18), new(7.6f, 13.4f, 15.8f, 18)),
        [Animationindex.kWarningBounceBall] = new("BOUNCER WARNING", new(6.6f, 13, 15, 10), Down),
        [Animationindex.kThirdUmpire] = new("THIRD UMPIRE", Bent, Bent),
    };

    private TextStyle style = null!;

    /// <summary>What the signal on screen means; null if there is none.</summary>
    public string? Meaning => Shown?.Meaning;

    private Pictogram? Shown => World.Interface.Screens.IsAnythingOpen || GamePlayController.Existing?.m_UmpireController is not { } umpires
        ? null
        : Pictograms.GetValueOrDefault(umpires.MotionOnCamera);

    protected override void OnCreated() => style = World.Interface.Styles.Text("strong") with { Size = 52 };

    protected override void Draw(Brush brush, Area area)
    {
        if (Shown is not { } signal)
        {
            return;
        }
        var ink = World.Interface.Styles.Color("Ink");
        var caption = new Area(area.X + area.Height, area.Y, brush.WidthOf(signal.Meaning, style) + 64, area.Height);
        brush.Plate(area with { Width = area.Height }, World.Interface.Styles.Color("Chalk"));
        brush.Plate(caption, World.Interface.Styles.Color("Board"));
        brush.Write(signal.Meaning, style, caption, Packing.Centre, Color.White);

        var unit = (area.Height - (2 * Margin)) / Grid;
        var corner = new Vector2(area.X + Margin, area.Y + Margin);
        Line(Head, Head, 4);
        Line(new Vector2(12, 10.8f), Hip with { Y = 14 }, 4);
        DrawLimb(new Vector2(10.4f, 9.8f), signal.Arm, isMirrored: false);
        DrawLimb(new Vector2(10.4f, 9.8f), signal.OtherArm, isMirrored: true);
        DrawLimb(Hip with { X = 10.9f }, signal.Leg ?? Standing, isMirrored: false);
        DrawLimb(Hip with { X = 10.9f }, Standing, isMirrored: true);

        void DrawLimb(Vector2 root, Vector4 pose, bool isMirrored)
        {
            var joint = Place(pose.X, pose.Y);
            Line(Place(root.X, root.Y), joint, Limb);
            Line(joint, Place(pose.Z, pose.W), Limb);

            Vector2 Place(float x, float y) => new(isMirrored ? Grid - x : x, y);
        }

        void Line(Vector2 from, Vector2 to, float thickness) => brush.Line(corner + (from * unit), corner + (to * unit), thickness * unit, ink);
    }

    private sealed record Pictogram(string Meaning, Vector4 Arm, Vector4 OtherArm, Vector4? Leg = null);
}
