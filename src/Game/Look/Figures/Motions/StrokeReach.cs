namespace Sulvaret.Game;

/// <summary>The offset from a clip's contact point to the actual ball, in metres.</summary>
/// <param name="Off">The bat's offset towards the off side.</param>
/// <param name="Step">
/// The front foot's offset towards the off side. A batsman who misreads the ball steps to one line and swings down another.
/// </param>
public readonly record struct StrokeReach(float Off, float Up, float Step);
