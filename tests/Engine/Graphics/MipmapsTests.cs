using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Tests.Graphics;

public sealed class MipmapsTests
{
    [Theory]
    [InlineData(3, 2, 1, new byte[] { 0, 4, 99, 8, 12, 99 }, new byte[] { 6 })]
    [InlineData(1, 2, 1, new byte[] { 10, 20 }, new byte[] { 15 })]
    [InlineData(2, 1, 2, new byte[] { 10, 20, 255, 255 }, new byte[] { 15, 255 })]
    public void Halving_averages_neighbouring_pixels_in_each_layer(int width, int height, int layers, byte[] grey, byte[] expected) =>
        Assert.Equal(Spread(expected), Mipmaps.Halve(Spread(grey), width, height, layers));

    private static byte[] Spread(byte[] grey) => [.. grey.SelectMany(value => new[] { value, value, value, value })];
}
