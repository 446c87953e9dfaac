using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Timing;

namespace Sulvaret.Engine.Graphics.Painting;

/// <summary>
/// Repaints a texture on another core and shows the old picture until the new one is ready, because painting a large one
/// can take longer than a frame.
/// </summary>
public sealed class LatePicture(World world, Texture texture)
{
    private readonly Lazy<Texture> draft = new(() => new Texture(texture.Name, texture.Width, texture.Height));
    private Task<byte[][]>? painting;

    /// <param name="paint">Called on another thread, so it must not read anything that the game may be changing.</param>
    public void Paint(Action<ICanvas> paint)
    {
        Finish();
        if (world.Painter is not { } painter)
        {
            return;
        }
        if (!world.IsLive)
        {
            painter.Paint(texture, paint);
            return;
        }
        var started = painting = Task.Run(() =>
        {
            using var entry = world.Enter();
            painter.Paint(draft.Value, paint);
            return Mipmaps.Of(draft.Value.Pixels, texture.Width, texture.Height);
        });
        world.EngineSequences.Start(FinishLater());

        IEnumerator<Wait> FinishLater()
        {
            yield return Wait.Until(() => started.IsCompleted);
            if (painting == started)
            {
                Finish();
            }
        }
    }

    /// <summary>Shows the new picture at once, waiting for it if necessary.</summary>
    public void Finish()
    {
        if (painting is not { } ordered)
        {
            return;
        }
        painting = null;
        var copies = ordered.GetAwaiter().GetResult();
        draft.Value.Pixels.CopyTo(texture.Pixels, 0);
        texture.Changed(copies);
    }
}
