using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A double-buffered texture that is painted in the background. The old image stays up until the new one is ready.</summary>
internal sealed class PaintedSheet(string name, Vector2 size) : Component, IFrameStep
{
    private readonly Texture[] sides = [New(name, size), New(name, size)];
    private readonly Texture dark = new("dark screen", 1, 1, pixels: [0x0c, 0x1d, 0x3e, 0xff]) { HasMipmaps = false };
    private Action<ICanvas, Typeface>? asked;
    private Task? painting;
    private int shown;
    private bool isDark;

    public Material Shown
    {
        get;
        set => (field, value.MainTexture) = (value, sides[shown]);
    } = null!;

    /// <summary>Blanks the out-of-date image until the next one is ready.</summary>
    public void Darken() => (isDark, Shown.MainTexture) = (true, dark);

    public void Paint(Action<ICanvas, Typeface> paint)
    {
        asked = paint;
        Begin();
    }

    void IFrameStep.FrameStep()
    {
        if (painting is not { IsCompleted: true })
        {
            return;
        }
        painting.GetAwaiter().GetResult();
        painting = null;
        // An image started before the sheet was blanked is out of date too.
        if (!isDark || asked is null)
        {
            isDark = false;
            shown = 1 - shown;
            Shown.MainTexture = sides[shown];
        }
        Begin();
    }

    private static Texture New(string name, Vector2 size) => new(name, (int)size.X, (int)size.Y);

    /// <summary>Paints only the latest request.</summary>
    private void Begin()
    {
        if (painting is not null || asked is not { } paint)
        {
            return;
        }
        asked = null;
        var (world, type, canvas) = (World, Lettering.Of(World.Resources), sides[1 - shown]);
        painting = Task.Run(() =>
        {
            using var entry = world.Enter();
            world.Painter!.Paint(canvas, to => paint(to, type));
        });
    }
}
