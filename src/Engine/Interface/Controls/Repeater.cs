using System.Numerics;

namespace Sulvaret.Engine.Interface;

/// <summary>Auto-repeat for a held key or stick: fires once at first, then repeatedly after a delay.</summary>
internal struct Repeater
{
    private const float FirstRepeat = 0.35f;
    private const float NextRepeats = 0.09f;

    private Vector2 last;
    private double next;

    /// <summary>Returns the direction if it fires now, otherwise zero.</summary>
    /// <param name="isNew">
    /// True if the key has just gone down. The release between two quick taps may never be seen.
    /// </param>
    public Vector2 Take(Vector2 held, bool isNew, double now, out bool isRepeat)
    {
        isRepeat = held != Vector2.Zero && held == last && !isNew;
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

    /// <summary>Ignores the currently held direction until it is released.</summary>
    public void Ignore(Vector2 held) => (last, next) = (held, double.MaxValue);
}
