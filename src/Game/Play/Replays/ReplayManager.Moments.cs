namespace Sulvaret.Game;

// Notes the moments that decide a live ball, which its replay's cameras need to know in advance.
public sealed partial class ReplayManager
{
    private void NoteMoments(float step)
    {
        var (match, record) = (Match, replayData);
        if (record.takenCatch is null && ReplayData.Has(record.catchPoint))
        {
            record.takenCatch = NoteCatch(match, record.catchPoint, timeFromBallRelease - record.collisionDelay);
        }
        if (record.brokenWicket is not null)
        {
            return;
        }
        record.runOutData?.Runners.Add(match.m_BatsmanController, step);
        if (record.stumpingTrack is not null || (match.m_KeeperController is { mb_BallCaught: true } keeper && keeper.IsBatsmanOutOfCrease()))
        {
            (record.stumpingTrack ??= new RunnersTrack()).Add(match.m_BatsmanController, step);
        }
        if (match.IsWicketBroken)
        {
            record.brokenWicket = NoteWicket(match);
        }
    }

    private static BrokenWicket NoteWicket(GamePlayController match)
    {
        var end = match.m_StumpAtBatsman.isBailsOff ? 1 : -1;
        var batsman = match.m_BatsmanController.m_BatsmanObjects.Select(static rig => rig.Position).MaxBy(place => place.Z * end);
        return new BrokenWicket(end, batsman, new PlayerPositions(match));
    }

    private static RecordedCatch NoteCatch(GamePlayController match, Vector3 hands, float flight)
    {
        var catcher = PlayerPositions.FieldingSide(match).MinBy(player => Vector3.Distance(player.Position, hands))!;
        return new RecordedCatch(catcher, Turn.Heading(catcher.Forward), flight, new PlayerPositions(match));
    }
}
