namespace Sulvaret.Engine.Interface;

/// <summary>The font settings for one kind of text, such as labels or the numbers in a table.</summary>
/// <param name="Size">Font size in reference pixels per em.</param>
/// <param name="Tracking">Extra space after each character, in ems.</param>
/// <param name="HasEqualFigures">Gives every digit the width of "0", so that a changing number does not jitter.</param>
public sealed record TextStyle(Typeface Typeface, float Size, float Tracking = 0, bool HasEqualFigures = false);
