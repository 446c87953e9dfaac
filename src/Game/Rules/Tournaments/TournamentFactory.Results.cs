namespace Sulvaret.Game;

// Entering a result: the fixture, the table, and who goes on in the knock-out stage.
public sealed partial class TournamentFactory
{
    /// <summary>
    /// Every result comes through here, the player's and the computer's. Level scores are a tie, whoever is named winner; after
    /// rain the fixture's par score stands in for the first innings. A match that is decided takes no other result.
    /// </summary>
    public void setMatchWinner(
        int group, Match currentMatch, int winnerTeamId, int loserTeamId, int winnerRuns, int loserRuns,
        int winnerBallsPlayed, int loserBallsPlayed, int winnerWickets, int loserWickets, int winnerInnings, int loserInnings)
    {
        if (currentMatch.IsDecided)
        {
            return;
        }
        var (winner, loser) = (winnerTeamId, loserTeamId);
        var isKnockOut = currentMatch.stage == TournamentStage.KnockOut;
        var isTie = currentMatch.RunsThatCount(winnerRuns, winnerInnings) == currentMatch.RunsThatCount(loserRuns, loserInnings);
        currentMatch.winner = isTie ? MATCH_TIE : winner;
        // After a tie the winner's fields hold the side that goes through, or in the league the side that is named first.
        if (isTie && (isKnockOut ? getRunRate(winner) < getRunRate(loser) : winner != currentMatch.Team1))
        {
            (winner, loser) = (loser, winner);
            (winnerRuns, loserRuns) = (loserRuns, winnerRuns);
            (winnerBallsPlayed, loserBallsPlayed) = (loserBallsPlayed, winnerBallsPlayed);
            (winnerWickets, loserWickets) = (loserWickets, winnerWickets);
            (winnerInnings, loserInnings) = (loserInnings, winnerInnings);
        }
        currentMatch.goesOn = isTie && !isKnockOut ? NOT_DECIDED : winner;
        (currentMatch.winnerRuns, currentMatch.winnerWickets, currentMatch.winnerBallsPlayed) = (winnerRuns, winnerWickets, winnerBallsPlayed);
        (currentMatch.loserRuns, currentMatch.loserWickets, currentMatch.loserBallsPlayed) = (loserRuns, loserWickets, loserBallsPlayed);
        (currentMatch.winnerInnings, currentMatch.loserInnings) = (winnerInnings, loserInnings);
        Count(getTeamPerformance(winner), winnerRuns, winnerBallsPlayed);
        Count(getTeamPerformance(loser), loserRuns, loserBallsPlayed);

        if (isKnockOut)
        {
            MoveOn(currentMatch, winner, loser);
        }
        else
        {
            CountPoints(getTeamPerformance(winner)!, getTeamPerformance(loser)!, isTie);
        }
        if (currentMatch == Cup.fixtures[^1])
        {
            Cup.isTournamentFinished = true;
            (Cup.tournamentWinner, Cup.tournamentRunnerUp) = (winner, loser);
        }
        calculateNrrs();
        if (!currentMatch.Involves(Cup.userTeam))
        {
            currentMatch.isOutOfGamePlay = true;
            return;
        }
        CountInjuries();
        saveData();
    }

    /// <summary>In the auction league a man may be hurt in a match, and others recover.</summary>
    partial void CountInjuries();

    /// <summary>
    /// A side's rate is the sum of the margins, in runs an over, of its decided league matches up to the first that is still to
    /// be played.
    /// </summary>
    public void calculateNrrs()
    {
        foreach (var row in Cup.standings)
        {
            row.NetRunRate = 0;
        }
        foreach (var match in Cup.fixtures.TakeWhile(static match => match.IsDecided && match.stage != TournamentStage.KnockOut))
        {
            var margin = MarginOf(match);
            AddRunRate(match.winner, margin);
            AddRunRate(match.OpponentOf(match.winner), -margin);
        }
    }

    /// <summary>By how many runs an over one side was better than the other.</summary>
    private float MarginOf(Match match) => MathF.Abs(
        RateOf(match, match.winnerInnings, match.winnerRuns, match.winnerBallsPlayed, match.winnerWickets, match.winnerOvers)
        - RateOf(match, match.loserInnings, match.loserRuns, match.loserBallsPlayed, match.loserWickets, match.loserOvers));

    /// <summary>After rain the side that batted first is credited with the par score, made in the overs of the chase.</summary>
    private float RateOf(Match match, int innings, int runs, int balls, int wickets, int overs) =>
        match.RunsThatCount(runs, innings) / OversOf(match.IsRevised(innings) ? 0 : balls, wickets, overs);

    public void AddRunRate(int team, float runRate)
    {
        if (getTeamPerformance(team) is { } row)
        {
            row.NetRunRate += runRate;
        }
    }

    /// <summary>Clears one result and its figures; the table stays as it is. It does not save.</summary>
    public void resetMatch(int matchIndex)
    {
        var match = Cup.fixtures[matchIndex];
        match.winner = match.goesOn = match.winnerInnings = match.loserInnings = NOT_DECIDED;
        match.winnerRuns = match.winnerWickets = match.loserRuns = match.loserWickets = NOT_DECIDED;
        match.parScore = 0;
        Cup.userStats[matchIndex].Clear();
        Cup.partnershipData[matchIndex].Clear();
        mergePlayerStatsList();
    }

    /// <summary>Overs that count for a side's rate: all it had when it was all out.</summary>
    private float OversOf(int balls, int wickets, int overs) =>
        balls <= 0 || wickets >= MatchInfo.MAX_FALL_OF_WICKETS ? overs > 0 ? overs : Cup.tournamentSettings!.overs : balls / 6f;

    private static void Count(TeamPerformance? row, int runs, int balls)
    {
        if (row is not null)
        {
            row.runsScored += runs;
            row.ballsPlayed += balls;
        }
    }

    private static void CountPoints(TeamPerformance winner, TeamPerformance loser, bool isTie)
    {
        winner.matchesPlayed++;
        loser.matchesPlayed++;
        if (isTie)
        {
            winner.tie++;
            loser.tie++;
            winner.points++;
            loser.points++;
        }
        else
        {
            winner.wins++;
            winner.points += 2;
            loser.loses++;
        }
    }

    private void MoveOn(Match match, int winner, int loser)
    {
        var alive = Cup.teamsInKnockoutStage;
        if (Cup.tournamentFormat == TournamentFormat.Crusade)
        {
            Cup.isTournamentFinished |= loser == Cup.userTeam;
        }
        else if (Cup.knockoutType == KnockoutType.Eliminator && getFixturesOfGroup(match.group + 1) is { Count: > 0 } nextRound)
        {
            var place = getMatchIndexInGroup(match, match.group);
            if (place % 2 == 0)
            {
                nextRound[place / 2].Team1 = winner;
            }
            else
            {
                nextRound[place / 2].Team2 = winner;
            }
        }
        else if (Cup.knockoutType == KnockoutType.Qualifier && alive.Count == Qualified && alive.IndexOf(loser) is 0 or 1)
        {
            // The two best sides play for a place in the final; whoever loses has another match.
            alive.Remove(winner);
            alive.Insert(0, winner);
            return;
        }
        alive.Remove(loser);
    }

    private int Qualified => Cup.NoOfTeamsInKnockoutStageFromEachGroup * Cup.totalGroups;
}
