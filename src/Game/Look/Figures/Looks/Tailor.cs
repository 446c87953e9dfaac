using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Paints outfits one at a time in the background: each takes about a frame, and a team's first takes several. Textures are cached so that
/// a figure is ready as soon as a scene cuts to it.
/// </summary>
internal sealed class Tailor
{
    // Enough for both elevens, the umpires and a few extras.
    private const int MostPictures = 32;

    private static readonly WorldLocal<Tailor> Own = new();

    private readonly World world = World.Current;
    private readonly PaintedKits kits = new();

    // Ordered from least to most recently requested.
    private readonly OrderedDictionary<Look, FigurePicture> pictures = [];
    private readonly List<FigurePicture> unfinished = [];
    private Task last = Task.CompletedTask;
    private int wearers;

    public static Tailor Current => Own.GetOrCreate(static () => new Tailor());

    public bool IsIdle => last.IsCompleted;

    /// <summary>Returns an outfit's texture and counts the caller as one of its wearers.</summary>
    public FigurePicture Lend(Outfit outfit)
    {
        var picture = Find(outfit);
        picture.Wearers++;
        wearers++;
        return picture;
    }

    public void TakeBack(FigurePicture picture)
    {
        picture.Wearers--;
        if (--wearers > 0)
        {
            return;
        }
        // No figures are left, so free all the textures.
        foreach (var (_, known) in pictures)
        {
            world.Graphics.Lasting.Remove(known.Texture);
        }
        pictures.Clear();
        unfinished.Clear();
    }

    /// <summary>Paints an outfit ahead of time.</summary>
    public void Prepare(Outfit outfit) => Find(outfit);

    /// <summary>Hands finished textures to the renderer so that they are uploaded before they are needed.</summary>
    public void Deliver()
    {
        // Textures finish in order.
        while (unfinished.Count > 0 && unfinished[0].Painting.IsCompleted)
        {
            var texture = unfinished[0].Texture;
            texture.Changed(unfinished[0].Painting.GetAwaiter().GetResult());
            if (!world.Graphics.Lasting.Contains(texture))
            {
                world.Graphics.Lasting.Add(texture);
            }
            unfinished.RemoveAt(0);
        }
    }

    private FigurePicture Find(Outfit outfit)
    {
        var look = new Look(outfit.Kit, outfit.Face, outfit.Name, outfit.Number);
        if (pictures.Remove(look, out var picture))
        {
            pictures.Add(look, picture);
            return picture;
        }
        var texture = TakeUnused() ?? new Texture("man", KitAtlas.Width, KitAtlas.Height, layers: 1);
        picture = new FigurePicture(texture) { Painting = Begin(outfit, texture.Pixels), Since = world.Clock.FrameCount };
        pictures.Add(look, picture);
        unfinished.Add(picture);
        return picture;
    }

    /// <summary>Evicts the oldest unused texture for reuse. Returns null if the cache still has room or all are in use.</summary>
    private Texture? TakeUnused()
    {
        for (var i = 0; pictures.Count >= MostPictures && i < pictures.Count; i++)
        {
            var (_, picture) = pictures.GetAt(i);
            if (picture is { Wearers: 0, Painting.IsCompleted: true } && !unfinished.Contains(picture))
            {
                pictures.RemoveAt(i);
                return picture.Texture;
            }
        }
        return null;
    }

    private Task<byte[][]> Begin(Outfit outfit, byte[] pixels)
    {
        var painting = last.ContinueWith(_ => PaintBesideGame(outfit, pixels), TaskScheduler.Default);
        last = painting;
        return painting;
    }

    /// <returns>The texture's mipmaps.</returns>
    private byte[][] PaintBesideGame(Outfit outfit, byte[] pixels)
    {
        using var entry = world.Enter();
        PixelMap.IsBesideGame = true;
        try
        {
            Make(outfit, pixels);
            return Mipmaps.Of(pixels, KitAtlas.Width, KitAtlas.Height);
        }
        finally
        {
            PixelMap.IsBesideGame = false;
        }
    }

    private void Make(Outfit outfit, byte[] pixels)
    {
        foreach (var name in FigureMeshes.NamesOf(outfit))
        {
            FigureMeshes.Of(world.Resources, name, outfit.Physique.Build);
        }
        kits.Of(outfit.Kit).CopyTo(pixels, 0);
        KitPrint.PrintName(outfit.Kit, outfit.Name, outfit.Number, pixels);
        KitPainter.PaintBat(outfit.Kit.Bat, Math.Abs((outfit.Number * 7) + outfit.Name.Length + outfit.Face.Shape), pixels);
        KitPainter.PaintFace(outfit.Face, pixels);
    }

    /// <summary>The parts of an outfit that affect its texture.</summary>
    private sealed record Look(Kit Kit, Face Face, string Name, int Number);
}
