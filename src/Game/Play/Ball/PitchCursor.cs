namespace Sulvaret.Game;

/// <summary>The marker that shows where the next delivery will pitch.</summary>
public sealed class PitchCursor : Component
{
    /// <summary>The visible part, which screens show and hide.</summary>
    public SceneObject? joint;
}
