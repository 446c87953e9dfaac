using System.Numerics;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>A small picture's place in its atlas, and where it lies from the point at which it is drawn.</summary>
internal readonly record struct AtlasEntry(Vector2 Offset, Vector2 Size, Vector2 From, Vector2 To)
{
    public static AtlasEntry At(int left, int top, int width, int height, int atlasSize, Vector2 offset = default) => new(
        offset, new Vector2(width, height), new Vector2(left, top) / atlasSize, new Vector2(left + width, top + height) / atlasSize);
}
