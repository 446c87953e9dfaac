using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Dark corners, for a view of one small thing in the middle.</summary>
public sealed class Vignette() : ImageEffect("vignette")
{
    public float intensity { get; set; } = 0.5f;

    protected override void Write(Material material) => material
        .Set("aspect", new Vector3(Object.RequireComponent<Camera>().Aspect, 1, 0))
        .Set("falloff", intensity);
}
