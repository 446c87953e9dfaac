namespace Sulvaret.Game;

/// <summary>Scenery that surrounds the ground on the horizon.</summary>
internal interface IHorizon
{
    /// <param name="light">The pixels, in rows from the lowest elevation up, spaced as in <see cref="Engine.Graphics.Panorama"/>.</param>
    void Paint(Vector3[] light, int width, int height);
}
