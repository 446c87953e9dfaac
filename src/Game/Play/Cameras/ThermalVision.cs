using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>A thermal image: players bright, the ground dark, and a glow where the ball made contact.</summary>
public sealed class ThermalVision() : ImageEffect("heat-picture")
{
    public float _ColorAmplification = 0.6f;
    public float _RedCorrection = 1;
    public float _GreenCorrection = 1;
    public float _BlueCorrection = 1;

    private Dictionary<string, string> Shaders => Object.RequireComponent<Camera>().OwnShaders;

    protected override void OnEnabled()
    {
        // These shader variants output heat instead of colour.
        Shaders["figure"] = "figure HEAT WINDOW";
        Shaders["lit"] = "lit HEAT";
    }

    protected override void OnDisabled() => Shaders.Clear();

    protected override void Write(Material material) => material
        .Set("amplification", _ColorAmplification)
        .Set("correction", new Vector3(_RedCorrection, _GreenCorrection, _BlueCorrection));
}
