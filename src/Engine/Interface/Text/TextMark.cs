using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// A mark at one character of a text: either an icon that fills its cell or a colour change from there on.
/// </summary>
/// <param name="Color">Null restores the text's own colour.</param>
internal readonly record struct TextMark(int Place, Color? Color, VectorImage? Icon);
