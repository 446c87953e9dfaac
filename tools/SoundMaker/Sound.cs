namespace Sulvaret.SoundMaker;

/// <summary>One channel of samples, and the few things every recipe does with them.</summary>
internal sealed class Sound(float seconds)
{
    public const int Rate = 44100;

    public float[] Samples { get; } = new float[(int)(seconds * Rate)];

    public float this[int i]
    {
        get => i < Samples.Length ? Samples[i] : 0;
        set
        {
            if (i < Samples.Length)
            {
                Samples[i] = value;
            }
        }
    }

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

    /// <summary>An open ground's answer: a dull cloud of reflections from the stands, dying within half a second.</summary>
    public Sound Echo(float amount)
    {
        const int reflections = 140;
        var places = new Random(11);
        var dull = SoundMaker.Filter.LowPass(1900);
        var dry = Array.ConvertAll(Samples, dull.Next);
        for (var reflection = 0; reflection < reflections; reflection++)
        {
            var delay = 0.018f + (0.5f * (reflection + (float)places.NextDouble()) / reflections);
            var gain = amount * 0.22f * MathF.Exp(-6 * delay) * (places.Next(2) == 0 ? 1 : -1);
            var offset = (int)(delay * Rate);
            for (var i = offset; i < Samples.Length; i++)
            {
                Samples[i] += dry[i - offset] * gain;
            }
        }
        return this;
    }

    /// <summary>Brings the loudest moment to a level and takes the ends down to silence.</summary>
    public Sound Finish(float peak, bool isLoop = false)
    {
        var loudest = Samples.Max(MathF.Abs);
        var fade = isLoop ? 0 : Math.Min(Samples.Length / 2, Rate / 50);
        for (var i = 0; i < Samples.Length; i++)
        {
            var edge = Math.Min(1, Math.Min((i + 1) / (isLoop ? 1f : 6f), (Samples.Length - i) / (fade + 1f)));
            Samples[i] *= peak / MathF.Max(loudest, 1e-6f) * edge;
        }
        return this;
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
