using System.Numerics;

namespace Sulvaret.Engine.Interface;

/// <summary>A rectangle in the interface, with x to the right and y downwards from the top left corner.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;

    public float Bottom => Y + Height;

    public Vector2 Centre => new(X + (Width / 2), Y + (Height / 2));

    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Bottom;

    public Area Inset(float margin) => new(X + margin, Y + margin, Width - (2 * margin), Height - (2 * margin));

    public Area Moved(float x, float y) => new(X + x, Y + y, Width, Height);

    /// <summary>This area moved just far enough to fit inside another.</summary>
    public Area MovedInto(Area other) => this with
    {
        X = MathF.Max(other.X, MathF.Min(X, other.Right - Width)), Y = MathF.Max(other.Y, MathF.Min(Y, other.Bottom - Height)),
    };

    public Area Scaled(float factor) => new(X * factor, Y * factor, Width * factor, Height * factor);

    public static Area Between(Area from, Area to, float share) => new(
        float.Lerp(from.X, to.X, share), float.Lerp(from.Y, to.Y, share),
        float.Lerp(from.Width, to.Width, share), float.Lerp(from.Height, to.Height, share));

    public Area Overlap(Area other)
    {
        var (x, y) = (MathF.Max(X, other.X), MathF.Max(Y, other.Y));
        return new(x, y, MathF.Max(0, MathF.Min(Right, other.Right) - x), MathF.Max(0, MathF.Min(Bottom, other.Bottom) - y));
    }
}
