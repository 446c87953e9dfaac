namespace Sulvaret.Game;

public static partial class CSimulator
{
    // Indexed by match length in steps of five overs.
    private static readonly float[] fAvgRR = [9.0f, 8.0f, 7.5f, 7.0f, 6.8f, 6.5f, 6.2f, 5.8f, 5.4f, 6.2f];
    private static readonly int[] iAvgWicket = [3, 4, 4, 5, 5, 6, 6, 7, 7, 7];

    private const float fRRDecreasePerWkt = 0.2f;
    private const float fRRDecreasePerRank = 0.1f;

    private const float FormOfStretch = 1.2f;
    private const float LeastRuns = 0.2f;

    // The quiet middle overs of a long innings.
    private const float QuietFrom = 14;
    private const float QuietUntil = 40;

    private static Stretch EstimateLimitedOvers(MatchInfo match, SimulationType type)
    {
        var innings = match.CurrentInnings;
        var (total, down, bowled) = (innings.TotalRuns, innings.TeamWickets, innings.TeamBallsFaced);
        var length = match.OversOfInnings(match.currentInningsIndex);
        var beyond = 0;
        var standing = MatchInfo.MAX_FALL_OF_WICKETS - down;
        var over = bowled / 6f;
        var left = length - over;
        var isFiveOvers = type == SimulationType.SIMULATE_FIVE_OVERS && left > 5;
        var stretch = isFiveOvers ? (30 - (bowled % 6)) / 6f : left;

        // Random form gives more runs and fewer wickets, or the reverse. It evens out over an innings of short stretches.
        var form = (Draw + Draw - 1) * (type == SimulationType.SIMULATE_FIVE_OVERS ? FormOfStretch : 1);
        var runRate = RunRate(innings, length, over, stretch) * MathF.Max(RunsAsPlayed(length, type) + (RunsOfForm(length) * form), LeastRuns);
        var wicketRate = WicketRate(down, length, over) * MathF.Max(WicketsAsPlayed(length, type) - (WicketsOfForm(length) * form), 0);
        var runs = (int)(stretch * runRate);
        var wickets = (int)((stretch * wicketRate * LateWickets(type, length, over, isFiveOvers)) + Draw);
        var ends = !isFiveOvers;
        if (down + wickets >= MatchInfo.MAX_FALL_OF_WICKETS)
        {
            ends = true;
            wickets = standing;
            if (type == SimulationType.SIMULATE_FULL_INNINGS)
            {
                stretch = MathF.Min(stretch, standing / wicketRate);
                runs = (int)(stretch * runRate);
            }
        }

        if (match.currentInningsIndex == 1)
        {
            var needed = match.ScoreToBeat - total;
            if (type == SimulationType.SIMULATE_FULL_INNINGS && cheatType >= 0)
            {
                runs = Math.Max(0, needed + (cheatType switch { 0 => 3, 1 => -20, _ => 0 }));
                beyond = Math.Max(0, runs - needed);
            }
            else if (runs >= needed)
            {
                // A chase stops at the target, so scale down the balls and wickets with the runs.
                beyond = type == SimulationType.SIMULATE_FULL_INNINGS ? 2 : 1;
                runs = needed + beyond;
                stretch = MathF.Min(stretch, runs / runRate);
                wickets = Math.Min((int)(wicketRate * stretch), standing - 1);
                ends = true;
            }
        }
        return new Stretch(runs, Math.Min(BallsOf(stretch), (length * 6) - bowled), wickets, ends, beyond);
    }

    private static float RunRate(MatchInfo.InningsData innings, int length, float over, float stretch)
    {
        var expected = fAvgRR[Row(length)] - (fRRDecreasePerWkt * innings.TeamWickets) - fRRDecreasePerRank;
        var rate = Draw + 1 + (over * 100 / length > 20 ? (innings.RunRate + expected) * 0.5f : expected);
        if (length > 30)
        {
            var quiet = MathF.Min(over + stretch, QuietUntil) - MathF.Max(over, QuietFrom);
            rate -= (1.5f + Draw) * Math.Clamp(quiet / stretch, 0, 1);
        }
        return MathF.Max(rate, 1);
    }

    /// <summary>Calibrates the averages to the scores in played matches.</summary>
    private static float RunsAsPlayed(int length, SimulationType type) => (length, type) switch
    {
        ( <= 2, _) => 0.96f,
        ( <= 5, _) => 0.71f,
        ( <= 10, _) => 0.82f,
        ( <= 20, _) => 0.97f,
        (_, SimulationType.SIMULATE_FULL_INNINGS) => 0.92f,
        _ => 1,
    };

    private static float WicketsAsPlayed(int length, SimulationType type) => (length, type) switch
    {
        ( <= 2, _) => 1.1f,
        ( <= 5, _) => 1.3f,
        ( <= 10, _) => 1.75f,
        ( <= 20, _) => 1.45f,
        (_, SimulationType.SIMULATE_FULL_INNINGS) => 1.2f,
        _ => 0.75f,
    };

    private static float RunsOfForm(int length) => length switch
    {
        <= 2 => 0.6f,
        <= 5 => 0.42f,
        <= 10 => 0.37f,
        <= 20 => 0.34f,
        _ => 0.19f,
    };

    private static float WicketsOfForm(int length) => length switch
    {
        <= 2 => 2.6f,
        <= 5 => 1.3f,
        <= 10 => 1.7f,
        <= 20 => 1.25f,
        _ => 0.9f,
    };

    private static float WicketRate(int down, int length, float over)
    {
        // The first row is for five overs.
        var expected = (float)iAvgWicket[Row(length)] / Math.Max(length, 5);
        return over <= 10 ? expected : ((down / over) + expected) * 0.5f;
    }

    /// <summary>Wickets fall faster towards the end of a long innings.</summary>
    private static float LateWickets(SimulationType type, int length, float over, bool isFiveOvers)
    {
        if (type != SimulationType.SIMULATE_FIVE_OVERS || length <= 20)
        {
            return 1;
        }
        if (!isFiveOvers)
        {
            return over > 44 ? over / 20 : 1;
        }
        return over switch
        {
            > 44 => over / 18,
            > 39 => over / 17,
            > 29 => over / 15,
            > 19 => over / 13,
            > 9 => over / 5,
            _ => 1,
        };
    }

    private static int Row(int length) => Math.Clamp((length / 5) - 1, 0, fAvgRR.Length - 1);
}
