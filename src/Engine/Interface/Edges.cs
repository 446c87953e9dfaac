/*
 * Combines sides as bits, so 5 means Left and Right.
 */
namespace Sulvaret.Engine.Interface;

[Flags]
public enum Edges
{
    None = 0,
    Left = 1,
    Top = 2,
    Right = 4,
    Bottom = 8,
    All = 15,
}
