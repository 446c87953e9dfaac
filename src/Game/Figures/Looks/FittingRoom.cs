namespace Sulvaret.Game;

/// <summary>Dresses a few men a frame: a whole side at once would hold up the picture.</summary>
internal sealed class FittingRoom
{
    private const int MenAFrame = 2;

    private static readonly WorldLocal<FittingRoom> Room = new();

    private long frame = -1;
    private int inside;

    /// <summary>Whether one more man may change in this frame.</summary>
    public static bool Enter()
    {
        var (room, now) = (Room.GetOrCreate(static () => new FittingRoom()), World.Current.Clock.FrameCount);
        room.inside = room.frame == now ? room.inside + 1 : 1;
        room.frame = now;
        return room.inside <= MenAFrame;
    }
}
