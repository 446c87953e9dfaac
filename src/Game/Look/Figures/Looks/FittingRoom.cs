namespace Sulvaret.Game;

/// <summary>Dresses a few men a frame: a whole side at once would hold up the picture, and one by one they would be seen to come.</summary>
internal static class FittingRoom
{
    /// <summary>Nobody waits for those who are not seen: the frames between them stay quick.</summary>
    private const int FramesBetweenUnseen = 4;

    private const int MenAFrame = 4;

    private static readonly WorldLocal<long> LastFrame = new();
    private static readonly WorldLocal<int> Dressed = new();
    private static readonly WorldLocal<long> LastUnseen = new();

    /// <summary>Whether one more man may change in this frame.</summary>
    public static bool Enter()
    {
        var now = World.Current.Clock.FrameCount;
        Dressed.Value = now == LastFrame.Value ? Dressed.Value + 1 : 1;
        LastFrame.Value = now;
        return Dressed.Value <= MenAFrame;
    }

    /// <summary>The same for a man whom nobody sees: those who are seen come first, for as long as there are any.</summary>
    public static bool EnterUnseen()
    {
        var now = World.Current.Clock.FrameCount;
        var isFree = now > LastFrame.Value + 1 && now >= LastUnseen.Value + FramesBetweenUnseen;
        if (isFree)
        {
            LastUnseen.Value = now;
        }
        return isFree;
    }
}
