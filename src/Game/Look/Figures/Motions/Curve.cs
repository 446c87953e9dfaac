namespace Sulvaret.Game;

/// <summary>One channel over time: a cubic spline that never overshoots its keys, so a planted foot stays planted.</summary>
internal sealed class Curve
{
    // Keys this close together mark an instant switch to an equivalent set of angles.
    private const float Renaming = 0.0005f;

    private readonly List<(float Time, float Value)> keys = [];
    private float[] slopes = [];

    public IReadOnlyList<(float Time, float Value)> Keys => keys;

    /// <summary>True if the curve is moving at its first and last keys rather than at rest.</summary>
    public bool IsFlying { get; init; }

    public void Add(float time, float value)
    {
        var at = keys.Count;
        while (at > 0 && keys[at - 1].Time >= time)
        {
            at--;
        }
        if (at < keys.Count && keys[at].Time == time)
        {
            keys[at] = (time, value);
        }
        else
        {
            keys.Insert(at, (time, value));
        }
        slopes = [];
    }

    public float At(float time)
    {
        var last = keys.Count - 1;
        if (last == 0 || time <= keys[0].Time)
        {
            return keys[0].Value;
        }
        if (time >= keys[last].Time)
        {
            return keys[last].Value;
        }
        if (slopes.Length == 0)
        {
            slopes = FindSlopes();
        }
        var i = 0;
        while (time > keys[i + 1].Time)
        {
            i++;
        }
        var (from, to) = (keys[i], keys[i + 1]);
        var length = to.Time - from.Time;
        if (length < Renaming)
        {
            return to.Value;
        }
        var u = (time - from.Time) / length;
        var (square, cube) = (u * u, u * u * u);
        return (((2 * cube) - (3 * square) + 1) * from.Value) + ((cube - (2 * square) + u) * length * slopes[i])
            + (((3 * square) - (2 * cube)) * to.Value) + ((cube - square) * length * slopes[i + 1]);
    }

    private float[] FindSlopes()
    {
        var found = new float[keys.Count];
        for (var i = 1; i < keys.Count - 1; i++)
        {
            var (before, after) = (Slope(i - 1), Slope(i));
            var (lengthBefore, lengthAfter) = (keys[i].Time - keys[i - 1].Time, keys[i + 1].Time - keys[i].Time);
            if (before * after <= 0 || MathF.Min(lengthBefore, lengthAfter) < Renaming)
            {
                continue;
            }
            var mean = ((lengthAfter * before) + (lengthBefore * after)) / (lengthBefore + lengthAfter);
            var limit = 3 * MathF.Min(MathF.Abs(before), MathF.Abs(after));
            found[i] = Math.Clamp(mean, -limit, limit);
        }
        if (IsFlying && keys.Count > 1)
        {
            (found[0], found[^1]) = (Slope(0), Slope(keys.Count - 2));
        }
        return found;
    }

    private float Slope(int i) => (keys[i + 1].Value - keys[i].Value) / (keys[i + 1].Time - keys[i].Time);
}
