using System.Runtime.CompilerServices;

namespace Sulvaret.Engine.Scene;

/// <summary>
/// Static state that belongs to the current world rather than the process. Declare it static and each world sees its
/// own value, which is what lets several matches run in parallel.
/// </summary>
public sealed class WorldLocal<T>
{
    private readonly int slot = WorldSlots.Take();

    public T? Value
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            var value = World.Current.Slots.Get(slot);
            // A hot path: managers are looked up constantly. The slot only ever holds a T, so skip the type check.
            return typeof(T).IsValueType ? (value is T plain ? plain : default) : Unsafe.As<object?, T?>(ref value);
        }
        set => World.Current.Slots.Set(slot, value);
    }

    /// <summary>The value, created on first use in this world.</summary>
    public T GetOrCreate(Func<T> create)
    {
        var slots = World.Current.Slots;
        if (slots.Get(slot) is T present)
        {
            return present;
        }
        var made = create();
        slots.Set(slot, made);
        return made;
    }
}
