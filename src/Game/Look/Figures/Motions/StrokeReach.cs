namespace Sulvaret.Game;

/// <summary>How a stroke is moved from the clip's own contact to a ball that comes elsewhere, in metres.</summary>
/// <param name="Off">The bat, towards the off side.</param>
/// <param name="Step">The front foot, towards the off side: who misreads the ball steps to one line and swings down another.</param>
public readonly record struct StrokeReach(float Off, float Up, float Step);
