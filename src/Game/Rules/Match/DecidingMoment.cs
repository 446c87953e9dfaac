namespace Sulvaret.Game;

/// <summary>Who decided a match of limited overs, and when: what the result has to tell besides the margin.</summary>
public static class DecidingMoment
{
    /// <summary>Runs that a wicket is worth in such a match.</summary>
    private const int WorthOfWicket = 22;

    /// <summary>Empty where nobody won.</summary>
    /// <param name="overs">Of the second innings.</param>
    public static string Of(MatchInfo match, IReadOnlyList<StatsManager.ManhattanData> overs)
    {
        if (MatchOutcome.Of(match).Winner is not { } winner)
        {
            return "";
        }
        var second = new InningsSheet(match, 1);
        var isChase = second.BattingTeam == winner;
        var (batted, bowled) = isChase ? (second, new InningsSheet(match, 0)) : (new InningsSheet(match, 0), second);
        var (name, figures) = BestOf(batted, bowled);
        return $"{name.ToUpperInvariant()} {figures}{Turn(overs, isChase)}";
    }

    /// <summary>The winner's man who was worth most, by runs made and runs saved.</summary>
    private static (string Name, string Figures) BestOf(InningsSheet batted, InningsSheet bowled)
    {
        var batsmen = batted.BestBatsmen.Select(static one => (
            one.Name, Text: $"{one.Figures.runScored} ({one.Figures.ballFaced})", Worth: (1.5f * one.Figures.runScored) - (0.5f * one.Figures.ballFaced)));
        var parPerBall = (float)(batted.Data.TotalRuns + bowled.Data.TotalRuns) / Math.Max(1, batted.Data.TeamBallsFaced + bowled.Data.TeamBallsFaced);
        var bowlers = bowled.BestBowlers.Select(one => (
            one.Name, Text: InningsSheet.FiguresOf(one.Figures),
            Worth: (WorthOfWicket * one.Figures.wicketTaken) + (parPerBall * one.Figures.ballsBowled) - one.Figures.runsGiven));
        var best = batsmen.Concat(bowlers).MaxBy(static one => one.Worth);
        return (best.Name, best.Text);
    }

    /// <summary>The over of the chase that helped the winner most.</summary>
    private static string Turn(IReadOnlyList<StatsManager.ManhattanData> overs, bool isChase)
    {
        if (overs.Count < 2)
        {
            return "";
        }
        var gain = isChase ? 1 : -1;
        var turn = overs.MaxBy(over => gain * (over.runsScored - (WorthOfWicket * over.WicketsFallen)))!;
        var what = isChase || turn.WicketsFallen == 0 ? Count(turn.runsScored, "RUN") : Count(turn.WicketsFallen, "WICKET");
        return $" · OVER {turn.overNumber} TURNED IT: {what}";
    }

    private static string Count(int number, string what) => number == 1 ? $"1 {what}" : $"{number} {what}S";
}
