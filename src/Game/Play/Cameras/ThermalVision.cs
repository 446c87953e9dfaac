using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>A picture by heat: men bright, the ground dark, and a glow where a ball has rubbed.</summary>
public sealed class ThermalVision() : ImageEffect("heat-picture")
{
    public float _ColorAmplification = 0.6f;
    public float _RedCorrection = 1;
    public float _GreenCorrection = 1;
    public float _BlueCorrection = 1;

    private Dictionary<string, string> Shaders => Object.RequireComponent<Camera>().OwnShaders;

    protected override void OnEnabled()
    {
        // What is warm says so itself.
        Shaders["figure"] = "figure HEAT WINDOW";
        Shaders["lit"] = "lit HEAT";
    }

    protected override void OnDisabled() => Shaders.Clear();

    protected override void Write(Material material) => material
        .Set("amplification", _ColorAmplification)
        .Set("correction", new Vector3(_RedCorrection, _GreenCorrection, _BlueCorrection));
}
