using static Sulvaret.SoundMaker.Throat;

namespace Sulvaret.SoundMaker;

/// <summary>Thousands of people: some dozens of real voices near by, a bed of noise for all the others.</summary>
internal sealed class Crowd(Random random)
{
    private readonly Throat throat = new(random);
    private readonly Impacts impacts = new(random);

    /// <summary>Talk, calls and stray claps while nothing happens.</summary>
    public Sound Murmur(float seconds, int voices, bool isIndoors = false)
    {
        var sound = Bed(seconds, 240, isIndoors ? 1100 : 1500, time => 0.75f + (0.2f * MathF.Sin(time * 0.7f)) + (0.1f * MathF.Sin(time * 1.9f)));
        for (var i = 0; i < voices; i++)
        {
            var pitch = Between(95, 260);
            var word = throat.Say(Between(0.12f, 0.4f), share => pitch * (1.1f - (0.25f * share)), 0.6f, Any(), Any());
            sound.Add(word, Between(0, seconds - 0.5f), Between(0.03f, 0.16f));
        }
        for (var i = 0; i < (isIndoors ? 0 : seconds * 3); i++)
        {
            sound.Add(impacts.Clap(), Between(0, seconds - 0.2f), Between(0.02f, 0.09f));
        }
        return sound.Filter(Filter.LowPass(isIndoors ? 2600 : 3600));
    }

    /// <summary>A cheer that leaps up and lasts.</summary>
    /// <param name="joy">0 polite, 1 the roof comes off.</param>
    public Sound Cheer(float seconds, float joy)
    {
        var sound = Bed(seconds, 350, 1800 + (1600 * joy), time => Envelope(time / seconds, 0.09f, 0.65f) * (0.4f + (0.8f * joy)));
        for (var i = 0; i < 30 + (60 * joy); i++)
        {
            var pitch = Between(170, 430 + (120 * joy));
            var length = Between(0.5f, 0.5f + (seconds * 0.5f));
            var shout = throat.Say(length, share => pitch * (0.8f + (0.5f * MathF.Sin(MathF.PI * MathF.Min(1, share * 1.2f)))), 1, E, A, A);
            sound.Add(shout, Between(0, MathF.Max(0.05f, (seconds - length) * 0.6f)), Between(0.04f, 0.13f));
        }
        return Applaud(sound, 0.25f, 0.5f + joy).Echo(0.5f);
    }

    public Sound Applause(float seconds, float density) =>
        Applaud(Bed(seconds, 900, 3800, time => 0.22f * Envelope(time / seconds, 0.15f, 0.5f)), 0, density).Echo(0.25f);

    /// <summary>The long breath of a near thing or a lost wicket.</summary>
    public Sound Sigh(float seconds, float height, bool isRising)
    {
        var sound = Bed(seconds, 260, 1200, time => 0.5f * Envelope(time / seconds, 0.15f, 0.6f));
        for (var i = 0; i < 60; i++)
        {
            var pitch = Between(110, 290) * height;
            var breath = throat.Say(
                seconds * Between(0.6f, 0.95f), share => pitch * (isRising ? 0.9f + (0.35f * share) : 1.15f - (0.35f * share)), 0.7f, U, O, isRising ? A : U);
            sound.Add(breath, Between(0, seconds * 0.12f), Between(0.05f, 0.13f));
        }
        return sound.Echo(0.5f);
    }

    /// <summary>Eleven men ask the umpire.</summary>
    public Sound Appeal()
    {
        var sound = new Sound(1.6f);
        for (var i = 0; i < 9; i++)
        {
            var pitch = Between(190, 340);
            var call = throat.Say(Between(0.85f, 1.15f), share => pitch * (0.85f + (0.55f * MathF.Sqrt(share))), 1, A, U, A, A, E);
            sound.Add(call, Between(0, 0.13f), Between(0.5f, 1));
        }
        return sound.Echo(0.4f);
    }

    public Sound Call(float seconds, float pitch, bool endsInHiss, params Vowel[] mouth)
    {
        var sound = new Sound(seconds + 0.4f).Add(throat.Say(seconds, share => pitch * (1.15f - (0.25f * share)), 1, mouth));
        return (endsInHiss ? sound.Add(throat.Hiss(0.16f), seconds * 0.8f, 0.25f) : sound).Echo(0.35f);
    }

    public Sound Quack()
    {
        var sound = new Sound(0.75f);
        foreach (var at in new[] { 0f, 0.3f })
        {
            sound.Add(throat.Say(0.2f, share => 330 - (90 * share), 1, new Vowel(900, 1500, 2700), new Vowel(650, 1250, 2700)), at);
        }
        return sound;
    }

    private Sound Applaud(Sound sound, float from, float density)
    {
        var seconds = (float)sound.Samples.Length / Sound.Rate;
        for (var person = 0; person < 70 * density; person++)
        {
            var pace = Between(0.17f, 0.3f);
            var gain = Between(0.05f, 0.2f);
            for (var time = from + Between(0, 0.6f); time < seconds * Between(0.6f, 1) - 0.1f; time += pace * Between(0.92f, 1.08f))
            {
                sound.Add(impacts.Clap(), time, gain * Envelope(time / seconds, 0.12f, 0.5f));
            }
        }
        return sound;
    }

    private Sound Bed(float seconds, float low, float high, Func<float, float> loudness)
    {
        var sound = new Sound(seconds);
        for (var i = 0; i < sound.Samples.Length; i++)
        {
            sound.Samples[i] = ((float)random.NextDouble() * 2) - 1;
        }
        return sound.Filter(Filter.HighPass(low)).Filter(Filter.LowPass(high)).Filter(Filter.LowPass(high * 1.3f)).Shape(loudness);
    }

    private Vowel Any() => random.Next(5) switch { 0 => A, 1 => E, 2 => I, 3 => O, _ => U };

    private float Between(float low, float high) => low + ((high - low) * (float)random.NextDouble());
}
