using System.Buffers.Binary;
using NVorbis;

namespace Sulvaret.Engine.Audio;

/// <summary>A mono sound at <see cref="SampleRate"/>, held in memory either raw or compressed.</summary>
public sealed class AudioClip
{
    public const int SampleRate = 44100;

    // Loudness measurements per second.
    private const int Beats = 40;

    private readonly Task<float[]>? samples;
    private readonly byte[] compressed = [];
    private Task<float[]>? loudness;

    public AudioClip(string name, float[] samples)
    {
        Name = name;
        Length = (float)samples.Length / SampleRate;
        this.samples = Task.FromResult(samples);
    }

    private AudioClip(string name, byte[] compressed, float length)
    {
        Name = name;
        Length = length;
        this.compressed = compressed;
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    /// <summary>Wraps an Ogg Vorbis file. It is decoded in the background each time it is played.</summary>
    public static AudioClip FromVorbis(string name, byte[] file)
    {
        // Byte 6 of an Ogg page starts the running sample count, so the last page gives the clip's length.
        var lastPage = file.AsSpan().LastIndexOf("OggS"u8);
        return lastPage < 0 || lastPage + 14 > file.Length
            ? throw new InvalidDataException($"{name} is not an Ogg file.")
            : new AudioClip(name, file, (float)BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(lastPage + 6)) / SampleRate);
    }

    /// <summary>
    /// Loudness at a given time relative to the clip's peak, 0 to 1, for lip sync. The first call starts measuring it
    /// in the background; the result is 0 until that finishes.
    /// </summary>
    public float LoudnessAt(float seconds)
    {
        loudness ??= Unpack().ContinueWith(static unpacked => Measure(unpacked.Result), TaskScheduler.Default);
        return loudness.IsCompletedSuccessfully ? loudness.Result.ElementAtOrDefault((int)(seconds * Beats)) : 0;
    }

    /// <summary>The samples, decoded in the background if the clip is compressed.</summary>
    internal Task<float[]> Unpack() => samples ?? Task.Run(ReadVorbis);

    /// <summary>Reads a 16-bit mono WAV file at the mixer's sample rate.</summary>
    public static AudioClip FromWave(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8))
        {
            throw new InvalidDataException($"{name} is not a WAV file.");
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
        throw new InvalidDataException($"{name} contains no audio data.");
    }

    private float[] ReadVorbis()
    {
        using var reader = new VorbisReader(new MemoryStream(compressed));
        if (reader.Channels != 1 || reader.SampleRate != SampleRate)
        {
            throw new InvalidDataException($"{Name} must be mono at {SampleRate} Hz.");
        }
        var unpacked = new float[reader.TotalSamples];
        var count = 0;
        while (count < unpacked.Length && reader.ReadSamples(unpacked, count, unpacked.Length - count) is > 0 and var read)
        {
            count += read;
        }
        return unpacked;
    }

    private static float[] Measure(float[] samples)
    {
        var beats = samples.Chunk(SampleRate / Beats).Select(static beat => MathF.Sqrt(beat.Average(static sample => sample * sample))).ToArray();
        var loudest = MathF.Max(1e-4f, beats.DefaultIfEmpty().Max());
        return Array.ConvertAll(beats, beat => beat / loudest);
    }

    private static void RequireFormat(string name, ReadOnlySpan<byte> format)
    {
        var channels = BinaryPrimitives.ReadInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var bits = BinaryPrimitives.ReadInt16LittleEndian(format[14..]);
        if (channels != 1 || rate != SampleRate || bits != 16)
        {
            throw new InvalidDataException($"{name} must be 16-bit mono at {SampleRate} Hz.");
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
