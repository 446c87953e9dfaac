namespace Sulvaret.SoundMaker;

/// <summary>Things that strike each other: a short burst of noise that rings in the struck body's own tones.</summary>
internal sealed class Impacts(Random random)
{
    /// <param name="tones">Frequency in Hz, loudness, and seconds to fall to a thousandth.</param>
    public Sound Ring(float seconds, params (float Frequency, float Gain, float Decay)[] tones)
    {
        var sound = new Sound(seconds);
        foreach (var (frequency, gain, decay) in tones)
        {
            var phase = (float)random.NextDouble() * 0.4f;
            for (var i = 0; i < sound.Samples.Length; i++)
            {
                var time = (float)i / Sound.Rate;
                sound.Samples[i] += gain * MathF.Exp(-6.9f * time / decay) * MathF.Sin((2 * MathF.PI * frequency * time) + phase);
            }
        }
        return sound;
    }

    public Sound Burst(float seconds, float decay, float low, float high)
    {
        var sound = new Sound(seconds);
        for (var i = 0; i < sound.Samples.Length; i++)
        {
            sound.Samples[i] = ((float)random.NextDouble() * 2) - 1;
        }
        return sound.Filter(Filter.HighPass(low)).Filter(Filter.LowPass(high)).Shape(time => MathF.Exp(-6.9f * time / decay));
    }

    /// <param name="hardness">0 a dead bat, 1 the middle of the blade at full swing.</param>
    public Sound Bat(float hardness) => new Sound(0.45f)
        .Add(Ring(0.4f,
            (180 + (40 * hardness), 0.7f, 0.07f), (430 + (90 * hardness), 0.9f, 0.05f + (0.05f * hardness)),
            (1150 + (200 * hardness), 0.2f + (0.6f * hardness), 0.03f + (0.03f * hardness)), (2600, 0.35f * hardness, 0.02f)))
        .Add(Burst(0.03f, 0.012f, 300, 2500 + (5000 * hardness)), gain: 0.6f + (0.5f * hardness))
        .Echo(0.12f + (0.5f * hardness));

    public Sound Edge() => new Sound(0.25f)
        .Add(Ring(0.2f, (2100, 0.8f, 0.025f), (3900, 0.6f, 0.018f), (760, 0.2f, 0.03f)))
        .Add(Burst(0.02f, 0.006f, 1800, 9000), gain: 0.8f)
        .Echo(0.15f);

    public Sound Pad() => new Sound(0.35f)
        .Add(Ring(0.3f, (95, 1, 0.12f), (170, 0.6f, 0.07f)))
        .Add(Burst(0.12f, 0.06f, 90, 900), gain: 1.2f)
        .Echo(0.15f);

    public Sound Glove() => new Sound(0.35f)
        .Add(Ring(0.3f, (150, 0.9f, 0.06f), (320, 0.5f, 0.04f)))
        .Add(Burst(0.08f, 0.03f, 250, 3200), gain: 1.4f)
        .Echo(0.2f);

    /// <summary>A stump struck by the ball, its neighbours knocked, the bails falling.</summary>
    public Sound Stumps(float violence)
    {
        var sound = new Sound(1.1f);
        sound.Add(Stick(620, 0.11f), gain: 1).Add(Stick(815, 0.09f), 0.018f, 0.7f).Add(Stick(540, 0.1f), 0.041f, 0.6f * violence);
        for (var i = 0; i < 3 + (int)(4 * violence); i++)
        {
            sound.Add(Stick(900 + (700 * (float)random.NextDouble()), 0.05f), 0.1f + (0.7f * (float)random.NextDouble()), 0.3f * violence);
        }
        return sound.Echo(0.35f);
    }

    private Sound Stick(float tone, float decay) => new Sound(0.3f)
        .Add(Ring(0.25f, (tone, 1, decay), (tone * 2.76f, 0.6f, decay * 0.6f), (tone * 5.4f, 0.3f, decay * 0.35f)))
        .Add(Burst(0.01f, 0.005f, 600, 8000), gain: 0.7f);

    /// <summary>Spikes in turf, quickening towards the crease.</summary>
    public Sound RunUp(float seconds, float firstPace, float lastPace)
    {
        var sound = new Sound(seconds);
        for (var time = 0.02f; time < seconds - 0.1f;)
        {
            var share = time / seconds;
            sound.Add(Step(), time, 0.5f + (0.5f * share));
            time += 1 / (firstPace + ((lastPace - firstPace) * share));
        }
        return sound;
    }

    public Sound Step() => new Sound(0.16f)
        .Add(Ring(0.15f, (70 + (12 * (float)random.NextDouble()), 1, 0.08f)))
        .Add(Burst(0.09f, 0.05f, 200, 1500), gain: 0.5f);

    public Sound Clap() => Burst(0.06f, 0.03f + (0.02f * (float)random.NextDouble()), 500 + (500 * (float)random.NextDouble()), 4200);

    public Sound Firework()
    {
        var sound = new Sound(3.2f);
        sound.Add(Burst(0.5f, 0.6f, 900, 5000).Shape(time => time * 2), gain: 0.25f);
        sound.Add(Burst(1.4f, 1.1f, 30, 260), 0.5f, 2.2f).Add(Burst(0.5f, 0.3f, 100, 1800), 0.5f, 0.9f);
        for (var i = 0; i < 70; i++)
        {
            sound.Add(Burst(0.03f, 0.012f, 1500, 9000), 0.8f + (1.8f * (float)random.NextDouble()), 0.35f * (float)random.NextDouble());
        }
        return sound.Echo(0.8f);
    }
}
