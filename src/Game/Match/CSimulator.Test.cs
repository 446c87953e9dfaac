namespace Sulvaret.Game;

public static partial class CSimulator
{
    private static Stretch EstimateTest(MatchInfo match, SimulationType type)
    {
        var random = World.Current.Random;
        var innings = match.CurrentInnings;
        var (down, bowled) = (innings.TeamWickets, innings.TeamBallsFaced);
        var standing = MatchInfo.MAX_FALL_OF_WICKETS - down;
        var over = bowled / 6f;
        var matchOvers = match.getTotalOversBowled();

        // How long the wickets in hand last, and how fast they score, by the strength of the two sides.
        var batting = innings.teamId_Batting;
        var fielding = match.OpponentOf(batting);
        var strength = Draw * 4 * (RatingOf(batting)?.RatingBat - RatingOf(fielding)?.RatingBowl ?? 0) / 100;
        var lasting = 0f;
        for (var wicket = standing; wicket > 0; wicket--)
        {
            lasting += (strength + 5) * Draw * wicket;
        }
        var wicketRate = 10f / Math.Max(1, (int)(over + lasting));
        var isTimeUp = matchOvers + lasting >= MatchInfo.TestOvers;
        var left = (int)(over + (isTimeUp ? MatchInfo.TestOvers - matchOvers : lasting)) - over;
        var runRate = (strength * Draw) + 3.5f;

        var limit = float.MaxValue;
        switch (type)
        {
            case SimulationType.SIMULATE_TEN_OVERS:
                limit = 10;
                runRate += random.Range(-1f, 2f);
                break;
            case SimulationType.SIMULATE_END_OF_SESSION:
                limit = (match.sessionCount * Defines.testOversInASession) - matchOvers + Defines.testOversInASession;
                runRate += random.Range(-0.5f, 1.5f);
                break;
            case SimulationType.SIMULATE_END_OF_DAY:
                limit = (match.sessionCount / Defines.testSessionsInADay * Defines.testNumOfOversInADay)
                    - matchOvers + Defines.testNumOfOversInADay;
                runRate += random.Range(-0.25f, 1f);
                break;
        }
        limit = MathF.Max(limit, 1);

        var ends = left <= limit;
        var stretch = MathF.Max(ends ? left : (((int)limit * 6) - (bowled % 6)) / 6f, 1f / 6);
        var runs = (int)(stretch * runRate);
        var wickets = type == SimulationType.SIMULATE_FULL_INNINGS_TEST
            ? (int)(wicketRate * stretch)
            : Math.Min((int)stretch / 10, (int)(wicketRate * (over + stretch)));
        if (ends && !isTimeUp)
        {
            wickets = standing;
        }
        else if (down + wickets >= MatchInfo.MAX_FALL_OF_WICKETS)
        {
            ends = true;
            wickets = standing;
            stretch = MathF.Min(stretch, standing / wicketRate);
            runs = (int)(stretch * runRate);
        }
        if (wickets == 0 && type is SimulationType.SIMULATE_END_OF_DAY or SimulationType.SIMULATE_FULL_INNINGS_TEST)
        {
            wickets = 1;
            ends |= standing == 1;
        }

        if (match.currentInningsIndex == 3)
        {
            var lead = match.getTeamRuns(fielding) - match.getTeamRuns(batting);
            if (runs > lead)
            {
                runs = lead + random.Range(1, 5);
                stretch = MathF.Min(stretch, runs / runRate);
                wickets = Math.Min((int)(wicketRate * stretch), standing - 1);
                ends = true;
            }
        }
        return new Stretch(runs, BallsOf(stretch), wickets, ends);
    }

    private static TeamInfo? RatingOf(int team) => GameManager.Instance.GetTeamInfo(team);
}
