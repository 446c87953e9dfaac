using System.Security.Cryptography;

namespace Sulvaret.Engine.Storage;

/// <summary>The content of files that are written together: a checksum, then name and bytes of each.</summary>
public static class WriteJournal
{
    public static byte[] Pack(IReadOnlyList<KeyValuePair<string, byte[]>> files)
    {
        using var journal = new MemoryStream();
        using var writer = new BinaryWriter(journal);
        writer.Write(new byte[SHA256.HashSizeInBytes]);
        writer.Write(files.Count);
        foreach (var (name, content) in files)
        {
            writer.Write(name);
            writer.Write(content.Length);
            writer.Write(content);
        }
        var packed = journal.ToArray();
        SHA256.HashData(packed.AsSpan(SHA256.HashSizeInBytes), packed);
        return packed;
    }

    /// <summary>Nothing when the journal itself was not written to its end.</summary>
    public static IReadOnlyList<KeyValuePair<string, byte[]>> Unpack(byte[] packed)
    {
        const int start = SHA256.HashSizeInBytes;
        if (packed.Length < start || !SHA256.HashData(packed.AsSpan(start)).AsSpan().SequenceEqual(packed.AsSpan(0, start)))
        {
            return [];
        }
        using var reader = new BinaryReader(new MemoryStream(packed, start, packed.Length - start));
        var files = new KeyValuePair<string, byte[]>[reader.ReadInt32()];
        for (var i = 0; i < files.Length; i++)
        {
            files[i] = new(reader.ReadString(), reader.ReadBytes(reader.ReadInt32()));
        }
        return files;
    }
}
