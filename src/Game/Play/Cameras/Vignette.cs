using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Darkens the corners to draw attention to something small in the centre.</summary>
public sealed class Vignette() : ImageEffect("vignette")
{
    public float intensity { get; set; } = 0.5f;

    protected override void Write(Material material) => material
        .Set("aspect", new Vector3(Object.RequireComponent<Camera>().Aspect, 1, 0))
        .Set("falloff", intensity);
}
