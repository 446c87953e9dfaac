namespace Sulvaret.Game;

internal enum Mowing
{
    /// <summary>Bands along the pitch and a ring inside the rope.</summary>
    Straight,

    /// <summary>Two sets of diagonal bands.</summary>
    Checks,

    /// <summary>Rings round the square.</summary>
    Rings,
}
