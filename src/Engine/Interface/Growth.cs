namespace Sulvaret.Engine.Interface;

/// <summary>How an element responds when the player chooses a larger interface.</summary>
public enum Growth
{
    None,

    /// <summary>The element and its children grow, anchored to their corner of the parent.</summary>
    Whole,

    /// <summary>The element keeps its size but moves away from the edges to make room for those that grow.</summary>
    Distance,
}
