namespace Sulvaret.Game;

/// <summary>The outcome of a stretch of skipped play.</summary>
/// <param name="Balls">Legal balls only.</param>
/// <param name="RunsBeyond">The margin by which the score to beat is passed. The winning hit must be worth at least this much.</param>
public readonly record struct Stretch(int Runs, int Balls, int Wickets, bool EndsInnings, int RunsBeyond = 0);
