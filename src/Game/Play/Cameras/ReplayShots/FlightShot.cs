namespace Sulvaret.Game;

/// <summary>The ball in flight from a distance, with enough ground below it to show where it is going.</summary>
internal sealed class FlightShot(Vector3 place) : IReplayShot
{
    public static readonly Vector3 WideMidWicket = new(70, 12, -24);

    /// <summary>For a right-hander.</summary>
    public static readonly Vector3 LongOff = new(-30, 9, -74);

    /// <summary>Metres shown above and below a rolling ball.</summary>
    private const float GroundRoom = 6;

    public Vector3 Place => place;

    public Framing Frame(Vector3 ball) => new(CamAutoZoom.MiddleOf(ball), 2 * CamAutoZoom.RoomAround(ball, GroundRoom));
}
