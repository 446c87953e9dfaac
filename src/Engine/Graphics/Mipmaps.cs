using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Graphics;

/// <summary>
/// The smaller copies of a texture, each half of the one before. A driver that draws in software takes a hundred times as long to make
/// them.
/// </summary>
public static class Mipmaps
{
    /// <summary>From the half down to a single pixel. Whoever paints on another core makes them there: see <see cref="Texture.Changed(byte[][])"/>.</summary>
    public static byte[][] Of(ReadOnlySpan<byte> pixels, int width, int height, int layers = 1)
    {
        var copies = new byte[BitOperations.Log2((uint)Math.Max(width, height))][];
        for (var i = 0; i < copies.Length; i++)
        {
            copies[i] = Halve(i == 0 ? pixels : copies[i - 1], width, height, layers);
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        }
        return copies;
    }

    /// <summary>Four bytes a pixel; every layer is halved by itself.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static byte[] Halve(ReadOnlySpan<byte> pixels, int width, int height, int layers)
    {
        var (smallWidth, smallHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var made = new byte[smallWidth * smallHeight * layers * 4];
        var from = MemoryMarshal.Cast<byte, uint>(pixels);
        var to = MemoryMarshal.Cast<byte, uint>(made.AsSpan());
        // In a texture one pixel wide or high, a pixel is its own neighbour.
        var (right, below) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var layer = 0; layer < layers; layer++)
        {
            for (var y = 0; y < smallHeight; y++)
            {
                var source = from[(((layer * height) + (y * 2)) * width)..];
                var row = to.Slice(((layer * smallHeight) + y) * smallWidth, smallWidth);
                for (var x = 0; x < row.Length; x++)
                {
                    var at = x * 2;
                    row[x] = Mean(source[at], source[at + right], source[at + below], source[at + below + right]);
                }
            }
        }
        return made;
    }

    /// <summary>Two of the four channels at a time, with room between them for the sum.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint channels = 0x00ff00ff;
        const uint half = 0x00020002;
        var low = (a & channels) + (b & channels) + (c & channels) + (d & channels) + half;
        var high = ((a >> 8) & channels) + ((b >> 8) & channels) + ((c >> 8) & channels) + ((d >> 8) & channels) + half;
        return ((low >> 2) & channels) | (((high >> 2) & channels) << 8);
    }
}
