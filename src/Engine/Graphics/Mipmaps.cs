using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Graphics;

/// <summary>Builds a texture's mipmaps. Software drivers take a hundred times as long to generate them.</summary>
public static class Mipmaps
{
    /// <summary>
    /// All levels from half size down to one pixel. Code that paints on a worker thread should build them there too;
    /// see <see cref="Texture.Changed(byte[][])"/>.
    /// </summary>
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

    /// <summary>Takes four bytes per pixel and halves each layer separately.</summary>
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

    /// <summary>Averages two channels at a time, spaced so that their sums cannot overflow into each other.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint channels = 0x00ff00ff;
        const uint half = 0x00020002;
        var low = (a & channels) + (b & channels) + (c & channels) + (d & channels) + half;
        var high = ((a >> 8) & channels) + ((b >> 8) & channels) + ((c >> 8) & channels) + ((d >> 8) & channels) + half;
        return ((low >> 2) & channels) | (((high >> 2) & channels) << 8);
    }
}
