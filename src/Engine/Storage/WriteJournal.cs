/*
 * Packs several named files into one byte array and restores them, with a SHA-256 checksum to tell
 * a complete journal from a torn one. Pack and Unpack must agree on the layout: checksum, file
 * count, then name, length and bytes for each file.
 */
using System.Security.Cryptography;

namespace Sulvaret.Engine.Storage;

/// <summary>The journal of a multi-file write: a checksum, followed by each file's name and bytes.</summary>
public static class WriteJournal
{
    public static byte[] Pack(IReadOnlyList<KeyValuePair<string, byte[]>> files)
    {
        using var journal = new MemoryStream();
        using var writer = new BinaryWriter(journal);
        // Reserves 32 bytes for the checksum, which can be computed only once everything after it
        // is written.
        writer.Write(new byte[SHA256.HashSizeInBytes]);
        writer.Write(files.Count);
        foreach (var (name, content) in files)
        {
            writer.Write(name);
            writer.Write(content.Length);
            writer.Write(content);
        }
        // One file named "a" with 3 bytes of content gives 32 + 4 + 2 + 4 + 3 = 45 bytes, as the
        // name is preceded by a length byte.
        var packed = journal.ToArray();
        SHA256.HashData(packed.AsSpan(SHA256.HashSizeInBytes), packed);
        return packed;
    }

    /// <summary>Returns an empty list if the journal itself is incomplete.</summary>
    public static IReadOnlyList<KeyValuePair<string, byte[]>> Unpack(byte[] packed)
    {
        const int start = SHA256.HashSizeInBytes;
        // The checksum is compared before any count or length is read, so a journal that was cut
        // off ends here.
        if (packed.Length < start || !SHA256.HashData(packed.AsSpan(start)).AsSpan().SequenceEqual(packed.AsSpan(0, start)))
        {
            return [];
        }
        using var reader = new BinaryReader(new MemoryStream(packed, start, packed.Length - start));
        var files = new KeyValuePair<string, byte[]>[reader.ReadInt32()];
        for (var i = 0; i < files.Length; i++)
        {
            // Arguments are evaluated from left to right, which matches the order in which Pack
            // wrote name, length and bytes.
            files[i] = new(reader.ReadString(), reader.ReadBytes(reader.ReadInt32()));
        }
        return files;
    }
}
