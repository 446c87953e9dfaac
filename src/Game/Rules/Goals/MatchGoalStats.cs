namespace Sulvaret.Game;

/// <summary>The statistics that goals need for the player's side, over an innings, a session or a match.</summary>
public sealed class MatchGoalStats
{
    public int MaidenOvers;
    /// <summary>Wicket maidens.</summary>
    public int MaidenWickets;
    public int BatsmanBowled;
    public int BatsmanLBW;
    public int BatsmanCaught;
    public int HatTrick;
    public int RunsScored;
    public int RunsGiven;
    public int WicketsTaken;
    public int BallsBowled;
    public int BallsFaced;
    /// <summary>The fewest balls taken to reach a century and a double century; 0 if there wasn't one.</summary>
    public int FastestCenturyBalls;
    public int FastestDoubleCenturyBalls;
    /// <summary>Metres.</summary>
    public float LongestSixDistance;
    public bool HasScoredSixOnFirstBall;
    public bool HasTakenWicketOnFirstBall;
    public bool HasTakenWicketInFirstOver;

    public static MatchGoalStats Sum(IEnumerable<MatchGoalStats> parts)
    {
        var all = new MatchGoalStats();
        foreach (var part in parts)
        {
            all.MaidenOvers += part.MaidenOvers;
            all.MaidenWickets += part.MaidenWickets;
            all.BatsmanBowled += part.BatsmanBowled;
            all.BatsmanLBW += part.BatsmanLBW;
            all.BatsmanCaught += part.BatsmanCaught;
            all.HatTrick += part.HatTrick;
            all.RunsScored += part.RunsScored;
            all.RunsGiven += part.RunsGiven;
            all.WicketsTaken += part.WicketsTaken;
            all.BallsBowled += part.BallsBowled;
            all.BallsFaced += part.BallsFaced;
            all.FastestCenturyBalls = Fewer(all.FastestCenturyBalls, part.FastestCenturyBalls);
            all.FastestDoubleCenturyBalls = Fewer(all.FastestDoubleCenturyBalls, part.FastestDoubleCenturyBalls);
            all.LongestSixDistance = MathF.Max(all.LongestSixDistance, part.LongestSixDistance);
            all.HasScoredSixOnFirstBall |= part.HasScoredSixOnFirstBall;
            all.HasTakenWicketOnFirstBall |= part.HasTakenWicketOnFirstBall;
            all.HasTakenWicketInFirstOver |= part.HasTakenWicketInFirstOver;
        }
        return all;
    }

    /// <summary>The lower of two ball counts, treating 0 as not set.</summary>
    public static int Fewer(int one, int other) => one == 0 ? other : other == 0 ? one : Math.Min(one, other);
}
