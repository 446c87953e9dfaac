namespace Sulvaret.Game;

/// <summary>The timing of the player's shot, as it will be judged at contact.</summary>
/// <param name="Number">Incremented with every shot.</param>
/// <param name="Early">Real seconds before the ideal moment: negative if late, infinity if before the release.</param>
/// <param name="IsWild">True if the timing is so far off that the bat misses the ball's line.</param>
public readonly record struct StrokeReading(int Number, float Early, bool IsPerfect, bool IsWild);
