using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>A close view of the striker as the ball arrives and the shot is played.</summary>
internal sealed class StrokeShot : IReplayShot
{
    // Metres. From a distance there is also room for the keeper and for where the ball pitches.
    private const float CloseRoom = 3.3f;
    private const float DistantRoom = 4.4f;
    private const float EdgeRoom = 3;

    private readonly float room;
    private readonly float height;

    public StrokeShot(ReplayCameraType camera, ReplayData record)
    {
        var (striker, off) = (record.onStrikeBatsmanPos with { Y = 0 }, record.OffSide);
        var bowlersSide = GamePlayController.Instance.m_BowlerController.IsOnLeft ? -1 : 1;
        (Place, room) = camera switch
        {
            ReplayCameraType.ReplayCam => (new Vector3(bowlersSide * 9, 4.5f, -36), DistantRoom),
            ReplayCameraType.StumpingCamera1 => (new Vector3(bowlersSide * 3.4f, 2.9f, 17), DistantRoom),
            ReplayCameraType.TervinCam => (new Vector3(0, 11, -70), DistantRoom),
            ReplayCameraType.WideMidWicket => (FlightShot.WideMidWicket, DistantRoom),
            ReplayCameraType.GoProCam => (striker + new Vector3(off * 9, 1.5f, -1.5f), CloseRoom),
            ReplayCameraType.MidPitch_Edge => (striker + new Vector3(off * 1.8f, 1.3f, -8.5f), EdgeRoom),
            _ => (striker + new Vector3(off * 3.6f, 1.5f, -8.5f), CloseRoom),
        };
        height = record.scoreEvent is ScoreEvent.kScored4 or ScoreEvent.kScored6 ? 1.1f : 1.1f - Framing.AboveCaption;
    }

    public Vector3 Place { get; }

    public Framing Frame(Vector3 ball) =>
        new(GamePlayController.Instance.m_BatsmanController.OnStrikeBatsmanPosition with { Y = height }, room);
}
