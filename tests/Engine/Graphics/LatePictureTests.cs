using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Tests.Graphics;

public sealed class LatePictureTests
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    [Fact]
    public void Frames_show_the_old_picture_while_the_new_one_is_painted()
    {
        using var isAllowed = new ManualResetEventSlim();
        using var world = Open(new StampPainter(isAllowed));
        var texture = new Texture("board", 2, 2);
        new LatePicture(world, texture).Paint(Stamp(7));

        world.Frame(0.02f);
        Assert.Equal(0, texture.Pixels[0]);

        isAllowed.Set();
        Assert.True(SpinWait.SpinUntil(() => Shows(world, texture, 7), Patience));
    }

    [Fact]
    public void The_picture_ordered_last_stays()
    {
        using var isAllowed = new ManualResetEventSlim(initialState: true);
        using var world = Open(new StampPainter(isAllowed));
        var texture = new Texture("board", 2, 2);
        var picture = new LatePicture(world, texture);
        picture.Paint(Stamp(7));
        picture.Paint(Stamp(9));
        picture.Finish();

        Assert.Equal(9, texture.Pixels[0]);
        world.RunFor(0.1f);
        Assert.Equal(9, texture.Pixels[0]);
    }

    private static World Open(IPainter painter) =>
        new(new WorldOptions { Resources = new MemoryResources(), FailsFast = true, IsLive = true, Painter = painter });

    private static bool Shows(World world, Texture texture, byte value)
    {
        world.Frame(0.02f);
        return texture.Pixels[0] == value;
    }

    private static Action<ICanvas> Stamp(byte value) => _ => StampPainter.Value.Value = value;

    /// <summary>Fills a texture with the value that the painting code leaves on its thread.</summary>
    private sealed class StampPainter(ManualResetEventSlim isAllowed) : IPainter
    {
        public static readonly ThreadLocal<byte> Value = new();

        public void Paint(Texture texture, Action<ICanvas> paint, int layer = 0)
        {
            isAllowed.Wait(Patience);
            paint(null!);
            Array.Fill(texture.Pixels, Value.Value);
            texture.Changed();
        }
    }
}
