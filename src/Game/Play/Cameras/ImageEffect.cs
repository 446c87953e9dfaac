using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>A full-screen effect for the camera on the same object, applied while enabled.</summary>
public abstract class ImageEffect(string shader) : Component, IImageEffect
{
    private readonly Material material = new(shader);

    Material IImageEffect.EffectMaterial
    {
        get
        {
            Write(material);
            return material;
        }
    }

    /// <summary>Disables the effect, leaving the image unchanged.</summary>
    void IImageEffect.OnShaderFailed() => Enabled = false;

    protected abstract void Write(Material material);
}
