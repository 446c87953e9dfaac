namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>Packs small images into a large one, row by row.</summary>
internal sealed class ShelfPacker(int size)
{
    private int x;
    private int y;
    private int shelf;

    public int Size { get; } = size;

    /// <returns>False if there is no room left for that size.</returns>
    public bool TryPlace(int width, int height, out int left, out int top)
    {
        if (x + width > Size)
        {
            y += shelf;
            (x, shelf) = (0, 0);
        }
        (left, top) = (x, y);
        if (width > Size || y + height > Size)
        {
            return false;
        }
        x += width;
        shelf = Math.Max(shelf, height);
        return true;
    }

    public void Clear() => (x, y, shelf) = (0, 0, 0);
}
