namespace Sulvaret.Game;

/// <summary>The layers that a camera can exclude. Everything else is on layer 0.</summary>
public static class ViewLayer
{
    public const int Men = 1;
    public const int BallInPlay = 2;

    /// <summary>The figures in a cut-scene that plays while the match's own figures get into position.</summary>
    public const int MenOfScene = 3;

    /// <summary>The layer for a figure and anything it holds.</summary>
    public static int Of(SceneObject man) => man.Layer == 0 ? Men : man.Layer;

    /// <summary>For <see cref="Engine.Graphics.Camera.Layers"/>.</summary>
    public static uint AllBut(params ReadOnlySpan<int> layers)
    {
        var seen = uint.MaxValue;
        foreach (var layer in layers)
        {
            seen &= ~(1u << layer);
        }
        return seen;
    }
}
