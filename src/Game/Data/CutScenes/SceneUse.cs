namespace Sulvaret.Game;

/// <summary>How a match uses a cut-scene.</summary>
public enum SceneUse
{
    /// <summary>The scene ends immediately and is never shown.</summary>
    None,
    /// <summary>The match waits for the scene to finish.</summary>
    Awaited,
    /// <summary>The scene plays while the players get ready for the next ball, without holding up play.</summary>
    BeforeBall,
}
