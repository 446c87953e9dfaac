using System.Globalization;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Tells beside the batsman how his stroke was timed, and by how much he was early or late.</summary>
public sealed class StrokeWord : Graphic
{
    // Seconds of real time.
    private const float ShownFor = 1.6f;
    private const float ShownForMan = 3;
    private const float AdviceShownFor = 2.8f;

    /// <summary>Off the moment by less, a stroke along the ground would still have met the ball.</summary>
    private const float ForgivenOnGround = 0.15f;

    /// <summary>Metres from the batsman to the plate: clear of the bat at full stretch.</summary>
    private const float BatReach = 1.5f;

    // Interface units.
    private const float LeastAside = 90;
    private const float WidestPlate = 400;
    private const float Margin = 48;

    private TextStyle word = null!;
    private TextStyle figure = null!;
    private int shown;
    private double since = double.MinValue;
    private Vector2? place;
    private string advice = "";
    private double advisedAt;
    private SceneObject? camera;

    private static GamePlayController Match => GamePlayController.Instance;

    protected override void OnCreated()
    {
        word = World.Interface.Styles.Text("strong") with { Size = 52 };
        figure = World.Interface.Styles.Text("figure") with { Size = 36 };
    }

    // A match that is taken up again has strokes that were answered before.
    protected override void OnStarted() => shown = Match.Display.Stroke.Number;

    protected override void Draw(Brush brush, Area area)
    {
        var stroke = Match.Display.Stroke;
        if (stroke.Number != shown)
        {
            (shown, since, place, advice) = (stroke.Number, World.Clock.RealTime, null, "");
            camera = Match.m_ReplayCameraController.currentCamera;
        }
        var now = World.Clock.RealTime;
        if (advice.Length == 0 && now - since < ShownFor)
        {
            // It stays when the ball is fetched and nothing of the stroke is left.
            (advice, advisedAt) = (AdviceOn(stroke), now);
        }
        var isRead = now - since >= (Match.m_BatsmanController.mb_IsOut ? ShownForMan : ShownFor)
            && (advice.Length == 0 || now - advisedAt >= AdviceShownFor);
        if (isRead || ReplayManager.Instance.isReplay || World.Interface.Screens.IsAnythingOpen)
        {
            return;
        }
        // In the next view he is elsewhere; the word stays where the player has begun to read it.
        if (camera == Match.m_ReplayCameraController.currentCamera || place is null)
        {
            place = BesideBatsman(area) ?? place ?? area.Centre;
        }
        Write(brush, area, place.Value, stroke);
    }

    /// <summary>The figure alone tells nobody what to do about it, and PERFECT not why the ball went past.</summary>
    private static string AdviceOn(StrokeReading stroke) => stroke switch
    {
        { IsPerfect: true } => Match.m_BatsmanController.WhyMissed(),
        { Early: > -ForgivenOnGround and < ForgivenOnGround } when Match.m_BallController.IsRashLoft => "NOT THERE TO LOFT: KEEP IT DOWN",
        { IsWild: false } => Match.m_BatsmanController.WhyMissed(),
        { IsWild: true, Early: < 0 } => "PLAY EARLIER, AS THE RING CLOSES",
        { IsWild: true, Early: < float.PositiveInfinity } => "PLAY LATER, AS THE RING CLOSES",
        _ => "",
    };

    private void Write(Brush brush, Area area, Vector2 at, StrokeReading stroke)
    {
        var styles = World.Interface.Styles;
        // Nobody who has missed, or is bowled, takes it for a perfect stroke.
        var isMissed = stroke.IsPerfect && advice.Length > 0;
        var words = isMissed ? "WELL TIMED" : stroke.IsPerfect ? "PERFECT" : float.IsInfinity(stroke.Early) ? "WAIT FOR THE BALL" : stroke.Early > 0 ? "EARLY" : "LATE";
        var amount = stroke.IsPerfect || float.IsInfinity(stroke.Early) ? "" : MathF.Abs(stroke.Early).ToString("0.00", CultureInfo.InvariantCulture) + " S";
        var wordWidth = brush.WidthOf(words, word);
        var amountWidth = amount.Length > 0 ? brush.WidthOf(amount, figure) + 14 : 0;
        var plate = new Area(at.X, at.Y - 36, wordWidth + amountWidth + 40, 72);
        var (field, ink) = stroke switch
        {
            { IsPerfect: true } when !isMissed => (styles.Color("Yellow"), styles.Color("Ink")),
            { IsWild: true } => (styles.Color("Ball"), styles.Color("Ink")),
            _ => (Color.White, styles.Color("Ink")),
        };
        brush.Plate(plate, field, 4);
        brush.Write(words, word, plate with { X = plate.X + 20 }, Packing.Start, ink);
        brush.Write(amount, figure, plate with { Width = plate.Width - 20 }, Packing.End, ink);
        if (advice.Length > 0)
        {
            var width = brush.WidthOf(advice, figure) + 40;
            var below = new Area(MathF.Min(plate.X, area.Right - Margin - width), plate.Bottom + 8, width, 56);
            brush.Plate(below, Color.White, 4);
            brush.Write(advice, figure, below, Packing.Centre, ink);
        }
    }

    private Vector2? BesideBatsman(Area area)
    {
        if (camera?.GetComponentBelow<Camera>() is not { } eye)
        {
            return null;
        }
        const float chestHeight = 1.3f;
        var feet = Match.m_BatsmanController.OnStrikeBatsmanPosition;
        var chest = eye.ToViewport(feet + new Vector3(0, chestHeight, 0));
        var unitsPerMetre = (chest.Y - eye.ToViewport(feet).Y) * area.Height / chestHeight;
        var aside = MathF.Max(LeastAside, BatReach * unitsPerMetre);
        return chest.Z <= 0 ? null : new Vector2(
            Math.Clamp(area.X + (chest.X * area.Width) + aside, area.X + 340, area.Right - Margin - WidestPlate),
            Math.Clamp(area.Bottom - (chest.Y * area.Height), area.Y + 240, area.Bottom - 260));
    }
}
