using System.Globalization;

namespace Sulvaret.Game;

public sealed partial class MatchInfo
{
    /// <summary>
    /// The total at the run rate that the player sees, which has two decimals. Floats won't do: 4.20 an over for 50 overs would come to 209.
    /// </summary>
    public int ProjectedTotal => Math.Max(
        CurrentInnings.TotalRuns,
        (int)(Math.Round(CurrentInnings.TotalRuns * 6m / CurrentInnings.TeamBallsFaced, 2) * OversOfInnings(currentInningsIndex)));

    /// <summary>The match situation as a caption and a figure: "INDIA NEED", "34 RUNS IN 22 BALLS".</summary>
    /// <param name="side">The name to use for the batting side.</param>
    public (string Caption, string Figure) Standing(string side)
    {
        var innings = CurrentInnings;
        if (!IsTest && currentInningsIndex == 1)
        {
            var balls = (OversOfInnings(1) * 6) - innings.TeamBallsFaced;
            return (side + " NEED", $"{Counted.Of(ScoreToBeat + 1 - innings.TotalRuns, "RUN")} IN {Counted.Of(balls, "BALL")}");
        }
        var lead = getTeamRuns(innings.teamId_Batting) - getTeamRuns(OpponentOf(innings.teamId_Batting));
        if (!IsTest && innings.TeamBallsFaced > 0)
        {
            return ("AT THIS RATE", Counted.Of(ProjectedTotal, "RUN"));
        }
        return currentInningsIndex switch
        {
            3 => (side + " NEED", $"{Counted.Of(1 - lead, "RUN")} TO WIN"),
            1 or 2 when lead != 0 => (side + (lead > 0 ? " LEAD BY" : " TRAIL BY"), Counted.Of(Math.Abs(lead), "RUN")),
            0 when innings.TeamBallsFaced > 0 =>
                ("RUN RATE", innings.RunRate.ToString("0.00", CultureInfo.InvariantCulture)),
            _ => ("", ""),
        };
    }
}
