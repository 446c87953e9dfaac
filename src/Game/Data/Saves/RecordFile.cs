using System.Buffers;
using System.Buffers.Binary;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>
/// The bytes of a record file: mark, format, the record's type, length and checksum, then the object graph as compressed
/// JSON. Objects that several fields share come back shared. The file never names a type to create; the reader asks for one
/// and refuses a file of another.
/// </summary>
public static class RecordFile
{
    private const uint Mark = 0x43525653; // "SVRC"
    private const byte Format = 1;
    private const int ChecksumLength = 8;
    private const int HeaderLength = 4 + 1 + 1 + 4 + ChecksumLength;

    // Far above the longest test match, far below what would hurt.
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

    public static byte[] Write<T>(T record)
        where T : class
    {
        var type = Encoding.UTF8.GetBytes(typeof(T).Name);
        var content = JsonSerializer.SerializeToUtf8Bytes(record, Layout);
        var start = HeaderLength + type.Length;
        var buffer = ArrayPool<byte>.Shared.Rent(start + BrotliEncoder.GetMaxCompressedLength(content.Length));
        try
        {
            // The lowest quality: a save happens between two balls.
            if (!BrotliEncoder.TryCompress(content, buffer.AsSpan(start), out var length, quality: 1, window: 20))
            {
                throw new InvalidOperationException($"{typeof(T).Name} could not be compressed.");
            }
            BinaryPrimitives.WriteUInt32LittleEndian(buffer, Mark);
            buffer[4] = Format;
            buffer[5] = (byte)type.Length;
            BinaryPrimitives.WriteInt32LittleEndian(buffer.AsSpan(6), content.Length);
            type.CopyTo(buffer, HeaderLength);
            Checksum(buffer.AsSpan(HeaderLength, type.Length + length), buffer.AsSpan(10, ChecksumLength));
            return buffer.AsSpan(0, start + length).ToArray();
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    /// <exception cref="InvalidDataException">The file is damaged, too long, or holds something else.</exception>
    public static T Read<T>(ReadOnlySpan<byte> file)
        where T : class
    {
        if (file.Length < HeaderLength || BinaryPrimitives.ReadUInt32LittleEndian(file) != Mark || file[4] != Format)
        {
            throw new InvalidDataException("Not a record file of this format.");
        }
        var body = file[HeaderLength..];
        Span<byte> checksum = stackalloc byte[ChecksumLength];
        Checksum(body, checksum);
        if (!checksum.SequenceEqual(file.Slice(10, ChecksumLength)))
        {
            throw new InvalidDataException("The checksum does not match.");
        }
        var typeLength = file[5];
        if (typeLength > body.Length || Encoding.UTF8.GetString(body[..typeLength]) != typeof(T).Name)
        {
            throw new InvalidDataException($"The file does not hold a {typeof(T).Name}.");
        }
        var contentLength = BinaryPrimitives.ReadInt32LittleEndian(file[6..]);
        if (contentLength is < 0 or > LongestContent)
        {
            throw new InvalidDataException("The content is too long.");
        }

        var content = ArrayPool<byte>.Shared.Rent(contentLength);
        try
        {
            if (!BrotliDecoder.TryDecompress(body[typeLength..], content.AsSpan(0, contentLength), out var length) || length != contentLength)
            {
                throw new InvalidDataException("The content cannot be unpacked.");
            }
            return JsonSerializer.Deserialize<T>(content.AsSpan(0, length), Layout) ?? throw new InvalidDataException("The record is empty.");
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException or InvalidOperationException)
        {
            throw new InvalidDataException("The content is not such a record.", failure);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(content);
        }
    }

    private static void Checksum(ReadOnlySpan<byte> body, Span<byte> into)
    {
        Span<byte> hash = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(body, hash);
        hash[..ChecksumLength].CopyTo(into);
    }
}
