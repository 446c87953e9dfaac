namespace Sulvaret.Game;

/// <summary>Dresses one man a frame: a whole side at once would hold up the picture.</summary>
internal static class FittingRoom
{
    private static readonly WorldLocal<long> LastFrame = new();

    /// <summary>Whether a man may change in this frame; nobody else may then.</summary>
    public static bool Enter()
    {
        var now = World.Current.Clock.FrameCount;
        var isFree = now != LastFrame.Value;
        LastFrame.Value = now;
        return isFree;
    }
}
