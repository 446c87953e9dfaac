namespace Sulvaret.Game;

/// <summary>Caches the most recent kits, since a whole team shares one and painting it takes longer than a frame.</summary>
internal sealed class PaintedKits
{
    // Enough for both teams, the umpires and the next match's teams.
    private const int Most = 5;

    private readonly List<(Kit Kit, byte[] Pixels)> painted = [];

    /// <summary>The kit's shared pixels. Copy them before making changes.</summary>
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
