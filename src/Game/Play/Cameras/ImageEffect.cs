using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Changes the whole picture of the camera on the same object while it is on.</summary>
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

    /// <summary>The picture then stays as it is.</summary>
    void IImageEffect.OnShaderFailed() => Enabled = false;

    protected abstract void Write(Material material);
}
