using System.Runtime.CompilerServices;

namespace Sulvaret.Game;

/// <summary>
/// Makes what men are to wear, one after the other, on other cores than the game's: each takes as long as a frame may last,
/// and the first of a side several times as long.
/// </summary>
internal sealed class Tailor
{
    private static readonly WorldLocal<Tailor> Own = new();

    private readonly World world = World.Current;
    private readonly PaintedKits kits = new();

    // What the pictures of all men show. Those of a scene are men of the match, whose pictures only need copying.
    private readonly ConditionalWeakTable<byte[], Look> worn = [];
    private Task last = Task.CompletedTask;

    public static Tailor Current => Own.GetOrCreate(static () => new Tailor());

    /// <summary>Paints a side's kit before anybody needs it.</summary>
    public void Prepare(Kit kit) => Begin(() => kits.Of(kit));

    /// <param name="pixels">The man's picture. It is the tailor's until he is done.</param>
    public Task Dress(Outfit outfit, byte[] pixels) => Begin(() =>
    {
        foreach (var name in FigureMeshes.NamesOf(outfit))
        {
            FigureMeshes.Of(world.Resources, name, outfit.Physique.Build);
        }
        var look = new Look(outfit.Kit, outfit.Name, outfit.Number, outfit.Face);
        var twin = worn.FirstOrDefault(other => other.Value == look).Key;
        worn.Remove(pixels);
        if (twin is null)
        {
            kits.Of(outfit.Kit).CopyTo(pixels, 0);
            KitPrint.PrintName(outfit.Kit, outfit.Name, outfit.Number, pixels);
            KitPainter.PaintBat(outfit.Kit.Bat, Math.Abs((outfit.Number * 7) + outfit.Name.Length + outfit.Face.Shape), pixels);
            KitPainter.PaintFace(outfit.Face, pixels);
        }
        else if (twin != pixels)
        {
            twin.CopyTo(pixels, 0);
        }
        worn.Add(pixels, look);
    });

    private Task Begin(Action work) => last = last.ContinueWith(
        _ =>
        {
            using var entry = world.Enter();
            PixelMap.IsBesideGame = true;
            try
            {
                work();
            }
            finally
            {
                PixelMap.IsBesideGame = false;
            }
        },
        TaskScheduler.Default);

    /// <summary>All of an outfit that is painted.</summary>
    private sealed record Look(Kit Kit, string Name, int Number, Face Face);
}
