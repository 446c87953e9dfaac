namespace Sulvaret.Game;

/// <summary>The marker on the pitch: where it stands, the next delivery pitches.</summary>
public sealed class PitchCursor : Component
{
    /// <summary>The visible part, which screens show and hide.</summary>
    public SceneObject? joint;
}
