namespace Sulvaret.Game;

/// <summary>Lets only one figure per frame switch to a new texture, because the renderer has to upload it immediately.</summary>
internal static class FittingRoom
{
    // After this many frames a texture has been uploaded, even if it was queued with a whole team's.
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
