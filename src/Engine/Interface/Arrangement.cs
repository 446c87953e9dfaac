namespace Sulvaret.Engine.Interface;

/// <summary>How an element places its children.</summary>
public enum Arrangement
{
    /// <summary>Each by its own distances from the parent's edges.</summary>
    Free,

    /// <summary>One after the other, left to right. Hidden ones take no room.</summary>
    Row,

    /// <summary>One after the other, from the top down. Hidden ones take no room.</summary>
    Column,

    /// <summary>Left to right, and on below where the row is full. Hidden ones take no room.</summary>
    Tiles,
}
