namespace Sulvaret.Game;

/// <summary>The scenery behind the stands.</summary>
internal enum Surroundings
{
    /// <summary>A skyline all round.</summary>
    City,

    /// <summary>Roofs and trees, cliffs on one side and the sea on the other.</summary>
    Coast,

    /// <summary>Parks and low hills.</summary>
    Hills,
}
