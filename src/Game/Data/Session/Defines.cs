namespace Sulvaret.Game;

/// <summary>
/// Enumerations and match constants that the whole game shares. Saved records and preferences hold the numbers, so a
/// value never changes its own.
/// </summary>
public static partial class Defines
{
    /// <summary>Physics step at time scale 1, seconds.</summary>
    public const float TimeStamp = 0.008f;
}
