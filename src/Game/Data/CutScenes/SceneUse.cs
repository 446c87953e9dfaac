namespace Sulvaret.Game;

/// <summary>What a match does with a scene of the table.</summary>
public enum SceneUse
{
    /// <summary>It ends as it begins, and nobody sees it.</summary>
    None,
    /// <summary>The match waits for its end.</summary>
    Awaited,
    /// <summary>It is seen before the next ball, while everybody gets ready, and nobody waits for it.</summary>
    BeforeBall,
}
