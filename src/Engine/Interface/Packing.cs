namespace Sulvaret.Engine.Interface;

/// <summary>How a row, column or text is aligned when there is space to spare.</summary>
public enum Packing
{
    Start,
    Centre,
    End,
}
