namespace Sulvaret.Game;

/// <summary>Lets one man a frame show himself in a new picture, which the renderer then takes over before all others.</summary>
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
        if (now == LastFrame.Value)
        {
            return false;
        }
        LastFrame.Value = now;
        var lasting = World.Current.Graphics.Lasting;
        if (lasting.Remove(picture.Texture))
        {
            lasting.Insert(0, picture.Texture);
        }
        return true;
    }
}
