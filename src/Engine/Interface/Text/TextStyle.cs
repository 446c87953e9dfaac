namespace Sulvaret.Engine.Interface;

/// <summary>How a text is set. One per role, such as a label or a row's figure.</summary>
/// <param name="Size">Reference pixels to the em.</param>
/// <param name="Tracking">Extra room after each character, in ems.</param>
/// <param name="HasEqualFigures">Gives all figures the width of "0", so that a number that changes does not jitter.</param>
public sealed record TextStyle(Typeface Typeface, float Size, float Tracking = 0, bool HasEqualFigures = false);
