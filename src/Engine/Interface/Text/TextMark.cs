using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>What happens at one character of a text: an icon takes its cell, or the colour changes from there on.</summary>
/// <param name="Color">None goes back to the text's own.</param>
internal readonly record struct TextMark(int Place, Color? Color, VectorImage? Icon);
