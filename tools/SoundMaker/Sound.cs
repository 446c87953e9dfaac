namespace Sulvaret.SoundMaker;

/// <summary>One channel of samples, and the few things every recipe does with them.</summary>
internal sealed class Sound(float seconds)
{
    public const int Rate = 44100;

    public float[] Samples { get; private init; } = new float[(int)(seconds * Rate)];

    /// <summary>Adds another sound from a moment on; what runs over the end is dropped.</summary>
    public Sound Add(Sound other, float at = 0, float gain = 1)
    {
        var start = (int)(at * Rate);
        for (var i = 0; i < other.Samples.Length && start + i < Samples.Length; i++)
        {
            Samples[start + i] += other.Samples[i] * gain;
        }
        return this;
    }

    /// <summary>Multiplies by a curve over time in seconds.</summary>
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

    /// <summary>Adds another sound played faster or slower, and so higher or lower.</summary>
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

    /// <summary>Adds what comes back from the stands.</summary>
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
    /// Brings the loudest third of a second to a level, as the ear judges lasting sounds, and rounds off what sticks out.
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

    /// <summary>Brings the loudest moment to a level and takes the ends down to silence.</summary>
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

    /// <summary>Cuts a loop whose end runs on into its beginning: the overlap is mixed at equal power.</summary>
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
