using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Shows the chosen amount of swing or spin on a fan of ticks. The amount is read from the object's x scale: its sign is the direction, its magnitude
/// is at least 1, and 0 means a straight ball.
/// </summary>
public sealed class SwingGauge : Graphic
{
    private const int TicksToASide = 6;

    private Color chosen;
    private Color other;

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        (chosen, other) = (styles.Color("Yellow"), styles.Color("Mute"));
    }

    protected override void Draw(Brush brush, Area area)
    {
        var amount = Transform.LocalScale.X;
        var limit = GamePlayController.Existing?.m_BowlerController.m_MaxSwingOrSpin ?? 2;
        var mark = amount == 0 ? 0 : MathF.Sign(amount) * (1 + MathF.Round((MathF.Abs(amount) - 1) / MathF.Max(0.01f, limit - 1) * (TicksToASide - 1)));
        var radius = area.Height + 16;
        for (var i = -TicksToASide; i <= TicksToASide; i++)
        {
            var degrees = i * 10f;
            var angle = degrees * MathF.PI / 180;
            var isMark = i == (int)mark;
            var (x, y) = (area.Centre.X + (MathF.Sin(angle) * radius), area.Y + 12 + radius - (MathF.Cos(angle) * radius));
            var (width, height) = isMark ? (8f, 26f) : (4f, 14f);
            brush.Plate(new Area(x - (width / 2), y - (height / 2), width, height), isMark ? chosen : other, turn: degrees);
        }
    }
}
