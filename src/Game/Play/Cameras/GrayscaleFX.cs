using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Drains the colour from the view while the third umpire decides.</summary>
public sealed class GrayscaleFX() : ImageEffect("grey")
{
    public float GrayScaleAmount = 1;
    public float RedCorrection = 0.299f;
    public float GreenCorrection = 0.587f;
    public float BlueCorrection = 0.3f;

    protected override void Write(Material material) => material
        .Set("amount", GrayScaleAmount)
        .Set("correction", new Vector3(RedCorrection, GreenCorrection, BlueCorrection));
}
