namespace Sulvaret.Engine.Interface;

/// <summary>Where a row or column, or a text in its box, goes when there is room left.</summary>
public enum Packing
{
    Start,
    Centre,
    End,
}
