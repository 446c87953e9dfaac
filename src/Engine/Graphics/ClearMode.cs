namespace Sulvaret.Engine.Graphics;

/// <summary>What a camera wipes before it draws.</summary>
public enum ClearMode
{
    Sky,
    Color,

    /// <summary>Draws on top of the cameras before it.</summary>
    DepthOnly,
}
