using System.Numerics;

namespace Sulvaret.Engine.Interface;

/// <summary>Receives a press that starts on its element and follows it until release, wherever the pointer goes.</summary>
public interface IPointerTarget
{
    /// <param name="point">In reference pixels.</param>
    void PointerDown(Vector2 point);

    void PointerMove(Vector2 point);

    void PointerUp(Vector2 point, bool isInside);
}
