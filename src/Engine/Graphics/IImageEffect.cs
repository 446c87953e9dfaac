namespace Sulvaret.Engine.Graphics;

/// <summary>
/// A component on a camera's object that post-processes its image with a shader. Effects run in component order.
/// </summary>
public interface IImageEffect
{
    /// <summary>Null leaves the image unchanged.</summary>
    Material? EffectMaterial { get; }

    /// <summary>Called if the shader does not compile on this machine. The effect should disable itself.</summary>
    void OnShaderFailed();
}
