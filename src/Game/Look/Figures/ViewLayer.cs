namespace Sulvaret.Game;

/// <summary>What a camera may leave out; all else is on layer 0.</summary>
public static class ViewLayer
{
    public const int Men = 1;
    public const int BallInPlay = 2;

    /// <summary>The men of a scene that is seen while those of the match get ready.</summary>
    public const int MenOfScene = 3;

    /// <summary>Where a man's body and all that he holds belong.</summary>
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
