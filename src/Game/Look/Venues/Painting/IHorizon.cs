namespace Sulvaret.Game;

/// <summary>Something that stands on the horizon all round.</summary>
internal interface IHorizon
{
    /// <param name="light">Rows from the lowest elevation upwards, as <see cref="Engine.Graphics.Panorama"/> scales them.</param>
    void Paint(Vector3[] light, int width, int height);
}
