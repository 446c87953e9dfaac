using System.Buffers.Binary;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Engine.Graphics;

/// <summary>A typeface's widths, read from its TrueType file: enough to lay text out where nothing is drawn.</summary>
public sealed class Font
{
    private readonly ushort[] advances;
    private readonly ushort[] glyphs = new ushort[char.MaxValue + 1];
    private readonly int unitsPerEm;

    public Font(string name, byte[] file)
    {
        Name = name;
        File = file;
        unitsPerEm = UInt16(Table("head") + 18);
        var hhea = Table("hhea");
        Ascent = (float)Int16(hhea + 4) / unitsPerEm;
        Descent = -(float)Int16(hhea + 6) / unitsPerEm;
        advances = new ushort[UInt16(hhea + 34)];
        var hmtx = Table("hmtx");
        for (var i = 0; i < advances.Length; i++)
        {
            advances[i] = UInt16(hmtx + (i * 4));
        }
        ReadCharacterMap(Table("cmap"));
    }

    public string Name { get; }

    public byte[] File { get; }

    /// <summary>In em above the baseline.</summary>
    public float Ascent { get; }

    /// <summary>In em below the baseline, positive.</summary>
    public float Descent { get; }

    /// <summary>Height of capitals in em. Text looks centred when its capitals are.</summary>
    public float CapHeight => 0.7f;

    /// <param name="name">File name in content/Fonts without its ending, such as "BarlowCondensed-Bold".</param>
    public static Font Load(IResourceStore resources, string name) => resources.Shared("font " + name, () =>
        new Font(name, resources.ReadBytes("Fonts/" + name) ?? throw new FileNotFoundException($"There is no font content/Fonts/{name}.ttf.")));

    public bool Has(char character) => glyphs[character] != 0;

    /// <summary>Whole pixels to the next letter.</summary>
    public int Advance(char character, int size) =>
        (int)MathF.Round((float)advances[Math.Min(glyphs[character], advances.Length - 1)] * size / unitsPerEm);

    public int Measure(ReadOnlySpan<char> text, int size)
    {
        var width = 0;
        foreach (var character in text)
        {
            width += Advance(character, size);
        }
        return width;
    }

    private void ReadCharacterMap(int cmap)
    {
        const int segmentMapping = 4;
        for (var i = 0; i < UInt16(cmap + 2); i++)
        {
            var map = cmap + (int)UInt32(cmap + 8 + (i * 8));
            if (UInt16(map) == segmentMapping)
            {
                ReadSegments(map);
                return;
            }
        }
        throw new InvalidDataException($"Font {Name} has no character map that is understood.");
    }

    private void ReadSegments(int map)
    {
        var doubleCount = UInt16(map + 6);
        var (ends, starts) = (map + 14, map + 16 + doubleCount);
        var (deltas, offsets) = (starts + doubleCount, starts + (doubleCount * 2));
        for (var i = 0; i < doubleCount; i += 2)
        {
            var (start, end, delta, offset) = (UInt16(starts + i), UInt16(ends + i), UInt16(deltas + i), UInt16(offsets + i));
            for (int character = start; character <= end && character != char.MaxValue; character++)
            {
                var glyph = offset == 0 ? character : UInt16(offsets + i + offset + ((character - start) * 2));
                glyphs[character] = glyph == 0 ? (ushort)0 : (ushort)(glyph + delta);
            }
        }
    }

    private int Table(string tag)
    {
        for (var i = 0; i < UInt16(4); i++)
        {
            var entry = 12 + (i * 16);
            if (File[entry] == tag[0] && File[entry + 1] == tag[1] && File[entry + 2] == tag[2] && File[entry + 3] == tag[3])
            {
                return (int)UInt32(entry + 8);
            }
        }
        throw new InvalidDataException($"Font {Name} has no table \"{tag}\".");
    }

    private ushort UInt16(int at) => BinaryPrimitives.ReadUInt16BigEndian(File.AsSpan(at));

    private short Int16(int at) => BinaryPrimitives.ReadInt16BigEndian(File.AsSpan(at));

    private uint UInt32(int at) => BinaryPrimitives.ReadUInt32BigEndian(File.AsSpan(at));
}
