namespace Sulvaret.Game;

/// <summary>The kits painted last: a side's eleven men wear the same, and painting one takes longer than a frame.</summary>
internal sealed class PaintedKits
{
    // Both sides, the umpires and the next match's.
    private const int Most = 5;

    private readonly List<(Kit Kit, byte[] Pixels)> painted = [];

    /// <summary>A kit's picture, to be copied and not to be changed.</summary>
    public byte[] Of(Kit kit)
    {
        foreach (var (known, picture) in painted)
        {
            if (known == kit)
            {
                return picture;
            }
        }
        var pixels = new byte[KitAtlas.Width * KitAtlas.Height * 4];
        KitPainter.PaintKit(kit, pixels);
        KitPrint.PrintSide(kit, pixels);
        if (painted.Count == Most)
        {
            painted.RemoveAt(0);
        }
        painted.Add((kit, pixels));
        return pixels;
    }
}
