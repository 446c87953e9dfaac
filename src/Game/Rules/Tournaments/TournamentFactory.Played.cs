namespace Sulvaret.Game;

// A match that the player has played.
public sealed partial class TournamentFactory
{
    /// <summary>
    /// Enters figures and result of the session's match, if it belongs to the cup. It is saved in the frame that counts the match
    /// everywhere else, so the cup is never ahead of the career or behind it.
    /// </summary>
    internal void RecordMatch(MatchInfo match)
    {
        var session = GameManager.Instance;
        if (session.GameMode != Defines.GameMode.TOURNAMENT || CurrentFixture is not { IsDecided: false } fixture)
        {
            return;
        }
        var (user, opponent) = (match.userTeam, match.opponentTeam);
        setBatsmanStats(match.userBatsmenStats, fixture, user);
        setBowlerStats(match.userBowlerStats, fixture, user);
        setBatsmanStats(match.opponentBatsmenStats, fixture, opponent);
        setBowlerStats(match.opponentBowlerStats, fixture, opponent);
        var (first, second) = (match.inningsData[0], match.inningsData[1]);
        setPartnerShipData(session.statsManager.PartnershipsOf(first.teamId_Batting == user ? 0 : 1) ?? [], fixture);

        // A chase counts against the score that had to be beaten, which rain may have changed.
        var (target, runs) = (match.ScoreToBeat, second.TotalRuns);
        var isChased = runs > target;
        var (winner, loser) = isChased ? (second, first) : (first, second);
        var (winnerInnings, loserInnings) = isChased ? (1, 0) : (0, 1);
        (fixture.winnerOvers, fixture.loserOvers) = (match.OversOfInnings(winnerInnings), match.OversOfInnings(loserInnings));
        setMatchWinner(
            fixture.group, fixture, winner.teamId_Batting, loser.teamId_Batting, Math.Max(target, runs), Math.Min(target, runs),
            winner.TeamBallsFaced, loser.TeamBallsFaced, winner.TeamWickets, loser.TeamWickets, winnerInnings, loserInnings);
        if (Cup.tournamentWinner == Cup.userTeam)
        {
            GameGoals.Instance.UpdateGoalsStatus(ResultForGoals());
        }
    }

    /// <summary>The player of the series: of those who are there to be honoured, the one who gave most to his side in all matches.</summary>
    public CupHonour? BestPlayer
    {
        get
        {
            var match = MatchInfo.Current!;
            var there = match.userPlayerDetails.Concat(match.opponentPlayerDetails).Select(static player => player.ID).ToHashSet();
            return combinedPlayerStatsList.Where(man => there.Contains(man.playerId)).MaxBy(static man => PlayerOfTheMatch.PointsOf(man.runsScored, man.wicketsTaken)) is not { } best ? null
                : new CupHonour(_tournamentType, best.teamId)
                {
                    PlayerID = best.playerId,
                    Figures = string.Join("  &  ", new[] { best.runsScored > 0 ? Counted.Of(best.runsScored, "RUN") : "", best.wicketsTaken > 0 ? Counted.Of(best.wicketsTaken, "WICKET") : "" }.Where(static part => part.Length > 0)),
                };
        }
    }

    /// <summary>What the player's side has done in the cup.</summary>
    private CupResult ResultForGoals()
    {
        List<PlayerStat> men = combinedPlayerStatsList.FindAll(man => man.teamId == Cup.userTeam);
        CupResult.AuctionResult? bought = null;
        TellOfAuction(ref bought);
        return new CupResult(_tournamentType, IsWon: true)
        {
            MatchesPlayed = getUserMatchesPlayed(),
            ConsecutiveWins = getConsecutiveWins(),
            TotalRuns = men.Sum(static man => man.runsScored),
            MostRunsOfABatsman = men.Max(static man => man.runsScored),
            Centuries = men.Sum(static man => man.centuries),
            MostCenturiesOfABatsman = men.Max(static man => man.centuries),
            BestPartnership = bestPartnerShip(),
            BestOpeningPartnership = bestOpeningPartnerShip(),
            AverageOpeningPartnership = openingPartnershipAverage(),
            FiveWicketHauls = men.Sum(static man => man.Fivefers),
            MostFiveWicketHaulsOfABowler = men.Max(static man => man.Fivefers),
            HasMostRunsOfCup = maxRunsByPlayerStat()?.teamId == Cup.userTeam,
            HasMostWicketsOfCup = maxWicketsByPlayerStat()?.teamId == Cup.userTeam,
            Auction = bought,
        };
    }

    /// <summary>How the player's side was bought, in the auction league.</summary>
    partial void TellOfAuction(ref CupResult.AuctionResult? bought);
}
