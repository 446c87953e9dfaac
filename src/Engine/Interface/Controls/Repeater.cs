using System.Numerics;

namespace Sulvaret.Engine.Interface;

/// <summary>Lets a held key or stick count when it goes down, and after a while again and again.</summary>
internal struct Repeater
{
    private const float FirstRepeat = 0.35f;
    private const float NextRepeats = 0.09f;

    private Vector2 last;
    private double next;

    /// <summary>Gives the direction when it counts, otherwise none.</summary>
    /// <param name="isNew">Its key went down just now: between two quick taps nobody may have seen it up.</param>
    public Vector2 Take(Vector2 held, bool isNew, double now, out bool isRepeat)
    {
        isRepeat = held != Vector2.Zero && held == last && (!isNew || next == double.MaxValue);
        if (!isRepeat)
        {
            (last, next) = (held, now + FirstRepeat);
            return held;
        }
        if (now < next)
        {
            return Vector2.Zero;
        }
        next = now + NextRepeats;
        return held;
    }

    /// <summary>What is held now counts only after it has been let go.</summary>
    public void Ignore(Vector2 held) => (last, next) = (held, double.MaxValue);
}
