namespace Sulvaret.Game;

/// <summary>What skipped play comes to.</summary>
/// <param name="Balls">Legal ones.</param>
/// <param name="RunsBeyond">How far it passes the score to beat; the last hit has to be worth as much.</param>
public readonly record struct Stretch(int Runs, int Balls, int Wickets, bool EndsInnings, int RunsBeyond = 0);
