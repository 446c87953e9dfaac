namespace Sulvaret.Engine.Interface;

/// <summary>How an element places its children.</summary>
public enum Arrangement
{
    /// <summary>Each child is placed by its own distances from the parent's edges.</summary>
    Free,

    /// <summary>Left to right. Hidden children take no space.</summary>
    Row,

    /// <summary>Top to bottom. Hidden children take no space.</summary>
    Column,

    /// <summary>Left to right, wrapping when a row is full. Hidden children take no space.</summary>
    Tiles,
}
