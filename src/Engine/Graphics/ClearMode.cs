namespace Sulvaret.Engine.Graphics;

/// <summary>What a camera clears before it draws.</summary>
public enum ClearMode
{
    Sky,
    Color,

    /// <summary>Draws on top of earlier cameras.</summary>
    DepthOnly,
}
