namespace Sulvaret.Engine.Scene;

/// <summary>One world's values of all <see cref="WorldLocal{T}"/>, by slot number.</summary>
internal sealed class WorldSlots
{
    private static int taken;
    private object?[] values = new object?[64];

    public static int Take() => Interlocked.Increment(ref taken) - 1;

    public object? Get(int slot) => slot < values.Length ? values[slot] : null;

    public void Set(int slot, object? value)
    {
        if (slot >= values.Length)
        {
            Array.Resize(ref values, Math.Max(slot + 1, values.Length * 2));
        }
        values[slot] = value;
    }

    /// <summary>
    /// Drops destroyed components, since a single stale reference would keep their whole scene in memory.
    /// </summary>
    public void ForgetDestroyed()
    {
        for (var i = 0; i < values.Length; i++)
        {
            if (values[i] is Component { IsDestroyed: true })
            {
                values[i] = null;
            }
        }
    }
}
