using System.Numerics;

namespace Sulvaret.Engine.Input;

/// <summary>Turns a stick into four arrow keys.</summary>
public struct StickPush
{
    private const float Pushed = 0.6f;
    private const float LetGo = 0.4f;

    /// <summary>One step left, right, up or down, or zero.</summary>
    public Vector2 Direction { get; private set; }

    /// <summary>A direction lasts until the stick is nearly back, because a trembling hand would otherwise push it several times.</summary>
    public Vector2 Follow(Vector2 stick)
    {
        if (Vector2.Dot(stick, Direction) < LetGo)
        {
            Direction = MathF.Abs(stick.X) > MathF.Max(Pushed, MathF.Abs(stick.Y)) ? new Vector2(MathF.Sign(stick.X), 0)
                : MathF.Abs(stick.Y) > Pushed ? new Vector2(0, MathF.Sign(stick.Y))
                : Vector2.Zero;
        }
        return Direction;
    }
}
