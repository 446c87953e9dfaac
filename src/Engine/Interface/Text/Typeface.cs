using System.Buffers.Binary;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// A TrueType file with its characters' widths, read without a graphics library so that layout works headless.
/// </summary>
public sealed class Typeface
{
    /// <summary>The placeholder character for an inline icon.</summary>
    internal const char IconCell = '\uFFFC';

    private readonly float[] widths = new float[char.MaxValue + 1];

    public Typeface(string name, byte[] file)
    {
        Name = name;
        File = file;
        ReadWidths();
        widths[IconCell] = 1;
    }

    public string Name { get; }

    /// <summary>The font file, for the glyph renderer.</summary>
    public byte[] File { get; }

    /// <summary>
    /// A character's width in ems. Characters that the font lacks are as wide as its missing-glyph symbol.
    /// </summary>
    public float WidthOf(char character) => widths[character];

    private void ReadWidths()
    {
        var unitsPerEm = UInt16(Table("head") + 18);
        var metricsCount = UInt16(Table("hhea") + 34);
        var metrics = Table("hmtx");
        Array.Fill(widths, (float)UInt16(metrics) / unitsPerEm);

        var map = Table("cmap");
        var segments = FindUnicodeSegments(map);
        var segmentCount = UInt16(segments + 6) / 2;
        var ends = segments + 14;
        var starts = ends + (2 * segmentCount) + 2;
        var deltas = starts + (2 * segmentCount);
        var offsets = deltas + (2 * segmentCount);
        for (var segment = 0; segment < segmentCount; segment++)
        {
            var at = 2 * segment;
            var (first, last, offset) = (UInt16(starts + at), UInt16(ends + at), UInt16(offsets + at));
            for (var character = (int)first; character <= last && character < char.MaxValue; character++)
            {
                var glyph = offset == 0 ? character : UInt16(offsets + at + offset + (2 * (character - first)));
                if (glyph != 0)
                {
                    glyph = (glyph + UInt16(deltas + at)) & 0xFFFF;
                }
                widths[character] = (float)UInt16(metrics + (4 * Math.Min(glyph, metricsCount - 1))) / unitsPerEm;
            }
        }
    }

    private int FindUnicodeSegments(int map)
    {
        for (var i = 0; i < UInt16(map + 2); i++)
        {
            var table = map + (int)UInt32(map + 8 + (8 * i));
            if (UInt16(table) == 4)
            {
                return table;
            }
        }
        throw new InvalidDataException($"{Name} has no character map of the expected kind.");
    }

    private int Table(string tag)
    {
        for (var i = 0; i < UInt16(4); i++)
        {
            var entry = 12 + (16 * i);
            if (System.Text.Encoding.ASCII.GetString(File, entry, 4) == tag)
            {
                return (int)UInt32(entry + 8);
            }
        }
        throw new InvalidDataException($"{Name} has no \"{tag}\" table.");
    }

    private ushort UInt16(int at) => BinaryPrimitives.ReadUInt16BigEndian(File.AsSpan(at));

    private uint UInt32(int at) => BinaryPrimitives.ReadUInt32BigEndian(File.AsSpan(at));
}
