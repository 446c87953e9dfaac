using System.Buffers.Binary;

namespace Sulvaret.Engine.Audio;

/// <summary>A sound held in memory: one channel at <see cref="SampleRate"/>.</summary>
public sealed class AudioClip(string name, float[] samples)
{
    public const int SampleRate = 44100;

    public string Name { get; } = name;

    public float[] Samples { get; } = samples;

    /// <summary>In seconds.</summary>
    public float Length => (float)Samples.Length / SampleRate;

    /// <summary>Reads a WAV file of 16-bit samples, one channel, at the mixer's rate.</summary>
    public static AudioClip FromWave(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8))
        {
            throw new InvalidDataException($"{name} is no WAV file.");
        }
        var at = 12;
        while (at + 8 <= file.Length)
        {
            var kind = file.Slice(at, 4);
            var length = BinaryPrimitives.ReadInt32LittleEndian(file[(at + 4)..]);
            at += 8;
            if (length < 0 || at + length > file.Length)
            {
                break;
            }
            if (kind.SequenceEqual("fmt "u8))
            {
                RequireFormat(name, file.Slice(at, length));
            }
            else if (kind.SequenceEqual("data"u8))
            {
                return new AudioClip(name, ToFloats(file.Slice(at, length)));
            }
            at += length + (length & 1);
        }
        throw new InvalidDataException($"{name} holds no sound.");
    }

    private static void RequireFormat(string name, ReadOnlySpan<byte> format)
    {
        var channels = BinaryPrimitives.ReadInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var bits = BinaryPrimitives.ReadInt16LittleEndian(format[14..]);
        if (channels != 1 || rate != SampleRate || bits != 16)
        {
            throw new InvalidDataException($"{name} must have one channel of 16 bits at {SampleRate} Hz.");
        }
    }

    private static float[] ToFloats(ReadOnlySpan<byte> data)
    {
        var samples = new float[data.Length / 2];
        for (var i = 0; i < samples.Length; i++)
        {
            samples[i] = BinaryPrimitives.ReadInt16LittleEndian(data[(2 * i)..]) / 32768f;
        }
        return samples;
    }
}
