namespace Sulvaret.Game;

/// <summary>When a match of limited overs was decided.</summary>
public static class DecidingMoment
{
    /// <summary>Runs that a wicket is worth in such a match.</summary>
    private const int WorthOfWicket = 22;

    /// <summary>The over of the chase that helped the winner most; empty where nobody won, or in a single over.</summary>
    /// <param name="overs">Of the second innings.</param>
    public static string Of(MatchInfo match, IReadOnlyList<StatsManager.ManhattanData> overs)
    {
        if (MatchOutcome.Of(match).Winner is not { } winner || overs.Count < 2)
        {
            return "";
        }
        var isChase = new InningsSheet(match, 1).BattingTeam == winner;
        var gain = isChase ? 1 : -1;
        var turn = overs.MaxBy(over => gain * (over.runsScored - (WorthOfWicket * over.WicketsFallen)))!;
        var what = isChase || turn.WicketsFallen == 0 ? Counted.Of(turn.runsScored, "RUN") : Counted.Of(turn.WicketsFallen, "WICKET");
        return $"TURNING POINT: {what} IN OVER {turn.overNumber}";
    }
}
