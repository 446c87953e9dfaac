namespace Sulvaret.SoundMaker;

/// <summary>A mono sample buffer, with the basic operations that the recipes need.</summary>
internal sealed class Sound(float seconds)
{
    public const int Rate = 44100;

    public float[] Samples { get; private init; } = new float[(int)(seconds * Rate)];

    /// <summary>Mixes in another sound at a given time, dropping anything past the end.</summary>
    public Sound Add(Sound other, float at = 0, float gain = 1)
    {
        var start = (int)(at * Rate);
        for (var i = 0; i < other.Samples.Length && start + i < Samples.Length; i++)
        {
            Samples[start + i] += other.Samples[i] * gain;
        }
        return this;
    }

    /// <summary>Applies a gain curve, given as a function of time in seconds.</summary>
    public Sound Shape(Func<float, float> gain)
    {
        for (var i = 0; i < Samples.Length; i++)
        {
            Samples[i] *= gain((float)i / Rate);
        }
        return this;
    }

    public Sound Filter(Filter filter)
    {
        for (var i = 0; i < Samples.Length; i++)
        {
            Samples[i] = filter.Next(Samples[i]);
        }
        return this;
    }

    public Sound Copy() => new(0) { Samples = (float[])Samples.Clone() };

    /// <summary>Mixes in another sound at a different speed, and therefore a different pitch.</summary>
    public void AddAt(Sound other, float at, float speed, float gain)
    {
        var start = (int)(at * Rate);
        var place = 0f;
        for (var i = Math.Max(0, start); i < Samples.Length && place < other.Samples.Length - 1; i++, place += speed)
        {
            var index = (int)place;
            Samples[i] += gain * float.Lerp(other.Samples[index], other.Samples[index + 1], place - index);
        }
    }

    /// <summary>Adds the reverb from the stands.</summary>
    public Sound Echo(float amount, float seconds = 1.1f)
    {
        var room = new Room(seconds);
        for (var i = 0; i < Samples.Length; i++)
        {
            Samples[i] += room.Next(i, Samples[i]) * amount;
        }
        return this;
    }

    /// <summary>
    /// Normalises the loudest third of a second to a level, which approximates perceived loudness, and softens the
    /// peaks.
    /// </summary>
    public Sound Level(float level, bool isLoop = false)
    {
        const int window = Rate / 3;
        Filter(SoundMaker.Filter.HighPass(50));
        double sum = 0;
        double loudest = 0;
        for (var i = 0; i < Samples.Length; i++)
        {
            sum += Samples[i] * Samples[i];
            sum -= i >= window ? Samples[i - window] * Samples[i - window] : 0;
            loudest = Math.Max(loudest, sum);
        }
        var gain = level / (float)Math.Sqrt(loudest / window);
        for (var i = 0; i < Samples.Length; i++)
        {
            var sample = Samples[i] * gain;
            Samples[i] = MathF.Abs(sample) <= 0.6f ? sample : MathF.CopySign(0.6f + (0.3f * MathF.Tanh((MathF.Abs(sample) - 0.6f) / 0.3f)), sample);
        }
        return Finish(Samples.Max(MathF.Abs), isLoop);
    }

    /// <summary>Normalises the peak and, unless this is a loop, fades the ends to silence.</summary>
    public Sound Finish(float peak, bool isLoop = false)
    {
        if (!isLoop)
        {
            var fade = Math.Min(Samples.Length / 2, Rate / 50);
            for (var i = 0; i < Samples.Length; i++)
            {
                Samples[i] *= Math.Min(1, Math.Min((i + 1) / 6f, (Samples.Length - i) / (fade + 1f)));
            }
        }
        var gain = peak / MathF.Max(Samples.Max(MathF.Abs), 1e-6f);
        return Shape(_ => gain);
    }

    /// <summary>Makes a seamless loop by overlapping the end and the start with an equal-power crossfade.</summary>
    public Sound Loop(float overlap)
    {
        var mixed = (int)(overlap * Rate);
        var loop = new Sound((float)(Samples.Length - mixed) / Rate);
        for (var i = 0; i < loop.Samples.Length; i++)
        {
            loop.Samples[i] = Samples[i];
            if (i < mixed)
            {
                var share = (float)i / mixed;
                loop.Samples[i] = (Samples[i] * MathF.Sqrt(share)) + (Samples[loop.Samples.Length + i] * MathF.Sqrt(1 - share));
            }
        }
        return loop;
    }

    public void Save(string path)
    {
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(36 + (Samples.Length * 2));
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)1);
        file.Write(Rate);
        file.Write(Rate * 2);
        file.Write((short)2);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(Samples.Length * 2);
        foreach (var sample in Samples)
        {
            file.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * 32767));
        }
    }
}
