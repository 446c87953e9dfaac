namespace Sulvaret.Engine.Interface;

/// <summary>What an element does when the player wants a larger interface.</summary>
public enum Growth
{
    None,

    /// <summary>It grows with all that it holds, from the corner of its parent at which it lies.</summary>
    Whole,

    /// <summary>It keeps its size and makes room for those that grow: only its distances from the edges do.</summary>
    Distance,
}
