namespace Sulvaret.Game;

/// <summary>How a person's stroke was timed, as the contact will judge it.</summary>
/// <param name="Number">Rises with every stroke.</param>
/// <param name="Early">Real seconds before the best moment; negative is late, infinity before the ball left the hand.</param>
/// <param name="IsWild">So far off that the bat is swung beside the ball.</param>
public readonly record struct StrokeReading(int Number, float Early, bool IsPerfect, bool IsWild);
