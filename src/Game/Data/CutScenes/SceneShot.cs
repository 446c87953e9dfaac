namespace Sulvaret.Game;

/// <summary>A camera's path and target in a cut-scene, relative to the scene's origin.</summary>
public sealed record SceneShot
{
    public string Trigger { get; init; } = "";

    public float Seconds { get; init; }

    public Vector3Type From { get; init; } = new();

    public Vector3Type To { get; init; } = new();

    public Vector3Type Aim { get; init; } = new();

    public Vector3Type LastAim { get; init; } = new();

    /// <summary>Degrees.</summary>
    public float FieldOfView { get; init; }
}
