using System.Buffers;
using System.Buffers.Binary;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>
/// The record file format: magic number, format version, type name, length and checksum, then the record's version and its object graph as
/// compressed JSON. Shared references are preserved. The file never chooses which type to create: the reader asks for one and rejects any
/// other.
/// </summary>
/// <remarks>Later formats must keep this header, so that a newer file can be distinguished from a damaged one.</remarks>
public static class RecordFile
{
    private const uint Mark = 0x43525653; // "SVRC"
    private const byte Format = 2;
    // This format stores no record version, so its records are all version 1.
    private const byte FirstFormat = 1;
    private const int ChecksumLength = 8;
    private const int HeaderLength = 4 + 1 + 1 + 4 + ChecksumLength;

    // Far more than the longest Test match needs, but still safe to allocate.
    private const int LongestContent = 16 << 20;

    private static readonly JsonSerializerOptions Layout = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        ReferenceHandler = ReferenceHandler.Preserve,
        RespectNullableAnnotations = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        MaxDepth = 32,
    };

    public static byte[] Write<T>(T record, int version = 1)
        where T : class
    {
        var type = Encoding.UTF8.GetBytes(typeof(T).Name);
        var content = JsonSerializer.SerializeToUtf8Bytes(record, Layout);
        var start = HeaderLength + type.Length + 1;
        var buffer = ArrayPool<byte>.Shared.Rent(start + BrotliEncoder.GetMaxCompressedLength(content.Length));
        try
        {
            // Favour speed, because saving happens between balls.
            if (!BrotliEncoder.TryCompress(content, buffer.AsSpan(start), out var length, quality: 1, window: 20))
            {
                throw new InvalidOperationException($"{typeof(T).Name} could not be compressed.");
            }
            BinaryPrimitives.WriteUInt32LittleEndian(buffer, Mark);
            buffer[4] = Format;
            buffer[5] = (byte)type.Length;
            BinaryPrimitives.WriteInt32LittleEndian(buffer.AsSpan(6), content.Length);
            type.CopyTo(buffer, HeaderLength);
            buffer[start - 1] = (byte)version;
            Checksum(buffer.AsSpan(HeaderLength, start - HeaderLength + length), buffer.AsSpan(10, ChecksumLength));
            return buffer.AsSpan(0, start + length).ToArray();
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    /// <param name="upgrades">The record's migration steps; see <see cref="SavedRecord.Upgrades"/>.</param>
    /// <exception cref="InvalidDataException">The file is damaged, too long, or holds a different type.</exception>
    /// <exception cref="NewerRecordException">The file's format or the record's version is newer than this game supports.</exception>
    public static T Read<T>(ReadOnlySpan<byte> file, IReadOnlyList<Action<JsonObject>>? upgrades = null)
        where T : class
    {
        upgrades ??= [];
        var version = VersionOf(file, typeof(T));
        if (version > upgrades.Count + 1)
        {
            throw new NewerRecordException($"Unsupported record version {version}.");
        }
        var contentLength = BinaryPrimitives.ReadInt32LittleEndian(file[6..]);
        if (contentLength is < 0 or > LongestContent)
        {
            throw new InvalidDataException("The content is too long.");
        }

        var packed = file[(HeaderLength + file[5] + (file[4] == FirstFormat ? 0 : 1))..];
        var content = ArrayPool<byte>.Shared.Rent(contentLength);
        try
        {
            if (!BrotliDecoder.TryDecompress(packed, content.AsSpan(0, contentLength), out var length) || length != contentLength)
            {
                throw new InvalidDataException("The content cannot be unpacked.");
            }
            return Parse<T>(content.AsSpan(0, length), upgrades.Skip(version - 1)) ?? throw new InvalidDataException("The record is empty.");
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException or InvalidOperationException)
        {
            throw new InvalidDataException("The content does not match the record's type.", failure);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(content);
        }
    }

    /// <summary>Reads a record's version without parsing its content.</summary>
    /// <exception cref="InvalidDataException">The file is damaged or holds a different type.</exception>
    /// <exception cref="NewerRecordException">The file's format is newer than this game supports.</exception>
    public static int VersionOf(ReadOnlySpan<byte> file, Type type)
    {
        if (file.Length < HeaderLength || BinaryPrimitives.ReadUInt32LittleEndian(file) != Mark || file[4] < FirstFormat)
        {
            throw new InvalidDataException("Not a record file.");
        }
        var body = file[HeaderLength..];
        Span<byte> checksum = stackalloc byte[ChecksumLength];
        Checksum(body, checksum);
        if (!checksum.SequenceEqual(file.Slice(10, ChecksumLength)))
        {
            throw new InvalidDataException("The checksum does not match.");
        }
        var typeLength = file[5];
        if (typeLength >= body.Length || Encoding.UTF8.GetString(body[..typeLength]) != type.Name)
        {
            throw new InvalidDataException($"The file does not hold a {type.Name}.");
        }
        return file[4] switch
        {
            FirstFormat => 1,
            Format => body[typeLength],
            var format => throw new NewerRecordException($"Unsupported file format {format}."),
        };
    }

    private static T? Parse<T>(ReadOnlySpan<byte> content, IEnumerable<Action<JsonObject>> upgrades)
        where T : class
    {
        var due = upgrades.ToArray();
        if (due.Length == 0)
        {
            return JsonSerializer.Deserialize<T>(content, Layout);
        }
        var record = JsonSerializer.Deserialize<JsonObject>(content) ?? throw new InvalidDataException("The record is empty.");
        foreach (var upgrade in due)
        {
            upgrade(record);
        }
        return record.Deserialize<T>(Layout);
    }

    private static void Checksum(ReadOnlySpan<byte> body, Span<byte> into)
    {
        Span<byte> hash = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(body, hash);
        hash[..ChecksumLength].CopyTo(into);
    }
}
