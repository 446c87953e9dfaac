using System.Numerics;

namespace Sulvaret.Engine.Random;

/// <summary>
/// The world's only source of randomness (xoshiro256**). The same seed gives the same match on every machine.
/// </summary>
public sealed class RandomSource
{
    private ulong a;
    private ulong b;
    private ulong c;
    private ulong d;

    public RandomSource(ulong seed)
    {
        a = Spread(ref seed);
        b = Spread(ref seed);
        c = Spread(ref seed);
        d = Spread(ref seed);
    }

    /// <summary>In [0, 1).</summary>
    public float Value => (Next() >> 40) * (1f / (1 << 24));

    /// <summary>In [low, high).</summary>
    public float Range(float low, float high) => low + ((high - low) * Value);

    /// <summary>A whole number from <paramref name="low"/> up to but not including <paramref name="high"/>.</summary>
    public int Range(int low, int high)
    {
        if (high <= low)
        {
            return low;
        }
        return low + (int)(((Next() >> 32) * (ulong)((long)high - low)) >> 32);
    }

    public bool Chance(float probability) => Value < probability;

    /// <summary>A point distributed uniformly inside the unit sphere.</summary>
    public Vector3 InsideUnitSphere()
    {
        while (true)
        {
            var point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (point.LengthSquared() <= 1)
            {
                return point;
            }
        }
    }

    private ulong Next()
    {
        var result = BitOperations.RotateLeft(b * 5, 7) * 9;
        var shifted = b << 17;
        c ^= a;
        d ^= b;
        b ^= c;
        a ^= d;
        c ^= shifted;
        d = BitOperations.RotateLeft(d, 45);
        return result;
    }

    // Neighbouring seeds must give unrelated streams.
    private static ulong Spread(ref ulong seed)
    {
        seed += 0x9E3779B97F4A7C15;
        var mixed = (seed ^ (seed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }
}
