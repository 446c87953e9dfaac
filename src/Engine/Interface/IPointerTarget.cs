using System.Numerics;

namespace Sulvaret.Engine.Interface;

/// <summary>Receives a press that begins on its element until the pointer is let go, wherever that is.</summary>
public interface IPointerTarget
{
    /// <param name="point">In reference pixels.</param>
    void PointerDown(Vector2 point);

    void PointerMove(Vector2 point);

    void PointerUp(Vector2 point, bool isInside);
}
