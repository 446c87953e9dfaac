namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>Packs small images into a large one, row by row.</summary>
internal sealed class ShelfPacker(int size)
{
    // An empty pixel between neighbours stops them bleeding into each other.
    private const int Gap = 1;

    private int x;
    private int y;
    private int shelf;

    public int Size { get; } = size;

    /// <returns>False if there is no room left for that size.</returns>
    public bool TryPlace(int width, int height, out int left, out int top)
    {
        if (x + width + Gap > Size)
        {
            y += shelf;
            (x, shelf) = (0, 0);
        }
        (left, top) = (x, y);
        if (width + Gap > Size || y + height + Gap > Size)
        {
            return false;
        }
        x += width + Gap;
        shelf = Math.Max(shelf, height + Gap);
        return true;
    }

    public void Clear() => (x, y, shelf) = (0, 0, 0);
}
