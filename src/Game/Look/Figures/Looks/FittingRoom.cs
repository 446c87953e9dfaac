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

    /// <summary>The same for a man whom nobody sees: those who are seen come first, for as long as there are any.</summary>
    public static bool EnterUnseen() => World.Current.Clock.FrameCount > LastFrame.Value + 1;
}
