using System.Numerics;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>An image's location in its atlas, and its offset from the point where it is drawn.</summary>
internal readonly record struct AtlasEntry(Vector2 Offset, Vector2 Size, Vector2 From, Vector2 To)
{
    /// <param name="stretch">
    /// The scale factor when drawn. Above 1, the edges are inset by half a texel so that the empty pixels around them do not blend in.
    /// </param>
    public static AtlasEntry At(int left, int top, int width, int height, int atlasSize, Vector2 offset = default, float stretch = 1)
    {
        var (corner, size, edge) = (new Vector2(left, top), new Vector2(width, height), new Vector2(stretch > 1 ? 0.5f : 0));
        return new(offset * stretch, size * stretch, (corner + edge) / atlasSize, (corner + size - edge) / atlasSize);
    }
}
