namespace Sulvaret.Game;

/// <summary>Enums and match constants shared by the whole game. Saves and preferences store the numeric values, so never renumber them.</summary>
public static partial class Defines
{
    /// <summary>Physics step at time scale 1, seconds.</summary>
    public const float TimeStamp = 0.008f;
}
