namespace Sulvaret.Game;

/// <summary>Lets one man a frame show himself in a new picture: the renderer takes no more of them in time.</summary>
internal static class FittingRoom
{
    // Frames after which the renderer has a picture, even when it was ordered with a whole side's.
    private const int UntilTaken = 40;

    private static readonly WorldLocal<long> LastFrame = new();

    public static bool Enter(FigurePicture picture)
    {
        var now = World.Current.Clock.FrameCount;
        if (now - picture.Since > UntilTaken)
        {
            return true;
        }
        var isFree = now != LastFrame.Value;
        LastFrame.Value = now;
        return isFree;
    }
}
