namespace Sulvaret.Game;

/// <summary>Fixed views of a wicket and the batsman who defends it or runs for it.</summary>
internal sealed class StumpsShot(Vector3 place, Framing framing) : IReplayShot
{
    private const float BowledRoom = 3.1f;
    private const float RunOutRoom = 4;
    private const float CreaseRoom = 3.8f;

    // Distance from the pitch and height, in metres, for a camera in line with the crease.
    private const float SideOnDistance = 7.4f;
    private const float SideOnHeight = 2.6f;

    public Vector3 Place => place;

    /// <summary>From the off side, because from the front the striker hides the stumps.</summary>
    /// <param name="isSquare">True for a view from point rather than cover.</param>
    public static StumpsShot Bowled(ReplayData record, bool isSquare)
    {
        var aim = Vector3.Lerp(new Vector3(0, 0, GroundPlan.Stumps), record.onStrikeBatsmanPos, 0.3f) with { Y = 0.9f - Framing.AboveCaption };
        var offset = isSquare ? new Vector3(record.OffSide * 7, 0.3f, -1.6f) : new Vector3(record.OffSide * 5.6f, 0.3f, -4.2f);
        return new StumpsShot(aim + offset, new Framing(aim, BowledRoom));
    }

    /// <summary>Down the pitch from beside the striker's stumps; from right behind them the striker would hide the ball.</summary>
    public static StumpsShot BehindStriker(ReplayData record) =>
        new(new Vector3(record.OffSide * 1.35f, 1.1f, 11.1f), new Framing(new Vector3(0, 1.15f, 5), 6.2f));

    /// <summary>From behind a wicket that a throw breaks, with the stranded batsman beyond it.</summary>
    /// <param name="isLow">True for a view at stump height and almost in line with them, for a direct hit.</param>
    public static StumpsShot RunOut(ReplayData record, BrokenWicket wicket, bool isLow)
    {
        var stumps = new Vector3(0, 0.4f, wicket.End * GroundPlan.Stumps);
        var place = Clearest(record, stumps, isLow ? new Vector3(1.4f, 0.9f, wicket.End * 15.5f) : new Vector3(4, 2, wicket.End * 17.5f));
        return new StumpsShot(place, Framing.Both(place, stumps, wicket.Batsman with { Y = 0.7f }, RunOutRoom));
    }

    /// <summary>Along the popping crease, from the side where no one hides the wicket as it is broken.</summary>
    /// <param name="end">1 for the striker's end, -1 for the bowler's.</param>
    /// <param name="usualSide">The sign of x to use if both sides are clear.</param>
    public static StumpsShot AlongCrease(ReplayData record, float end, float usualSide)
    {
        var crease = end * GroundPlan.Crease;
        var place = Clearest(record, new Vector3(0, 0.4f, end * GroundPlan.Stumps), new Vector3(usualSide * SideOnDistance, SideOnHeight, crease));
        return new StumpsShot(place, new Framing(new Vector3(0, 0.55f, crease), CreaseRoom));
    }

    public Framing Frame(Vector3 ball) => framing;

    /// <summary>The given position, or its mirror image across the pitch if that has a clearer view.</summary>
    private static Vector3 Clearest(ReplayData record, Vector3 stumps, Vector3 place)
    {
        var opposite = place with { X = -place.X };
        return record.brokenWicket?.Players is { } players && players.Obstruction(opposite, stumps) < players.Obstruction(place, stumps) ? opposite : place;
    }
}
