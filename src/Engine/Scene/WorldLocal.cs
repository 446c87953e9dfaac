using System.Runtime.CompilerServices;

namespace Sulvaret.Engine.Scene;

/// <summary>
/// Class-level state that belongs to the running world, not to the process: declare it static, and each world
/// sees a value of its own. This is what lets eight matches run side by side.
/// </summary>
public sealed class WorldLocal<T>
{
    private readonly int slot = WorldSlots.Take();

    public T? Value
    {
        get
        {
            var value = World.Current.Slots.Get(slot);
            // Managers are asked for in every step by everybody, and nothing but a T gets in: no need to look at its type.
            return typeof(T).IsValueType ? (value is T plain ? plain : default) : Unsafe.As<object?, T?>(ref value);
        }
        set => World.Current.Slots.Set(slot, value);
    }

    /// <summary>The value, made on first use in this world.</summary>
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
