namespace Sulvaret.Engine.Graphics;

/// <summary>A component beside a camera that passes its whole picture through a shader; several run in their order.</summary>
public interface IImageEffect
{
    /// <summary>None leaves the picture as it is.</summary>
    Material? EffectMaterial { get; }

    /// <summary>The shader did not compile here: switch off, the game goes on without it.</summary>
    void OnShaderFailed();
}
