using System.Numerics;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>A small picture's place in its atlas, and where it lies from the point at which it is drawn.</summary>
internal readonly record struct AtlasEntry(Vector2 Offset, Vector2 Size, Vector2 From, Vector2 To)
{
    /// <param name="stretch">How much larger it is drawn. Above 1 it keeps off its edge, which would mix with its neighbours'.</param>
    public static AtlasEntry At(int left, int top, int width, int height, int atlasSize, Vector2 offset = default, float stretch = 1)
    {
        var (corner, size, edge) = (new Vector2(left, top), new Vector2(width, height), new Vector2(stretch > 1 ? 0.5f : 0));
        return new(offset * stretch, size * stretch, (corner + edge) / atlasSize, (corner + size - edge) / atlasSize);
    }
}
