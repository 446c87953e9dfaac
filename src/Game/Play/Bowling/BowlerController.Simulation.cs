namespace Sulvaret.Game;

public sealed partial class BowlerController
{
    /// <summary>
    /// Spreads skipped play over the bowlers: the current one finishes his over, then each over has a bowler of its own.
    /// </summary>
    /// <returns>Who bowled, one id an over.</returns>
    public List<int> UpdateBowlerForSimulation(int iTotalRuns, int iTotalBalls, int iTotalWickets, bool isMatchEnding)
    {
        var overs = new List<int>();
        if (iTotalBalls <= 0)
        {
            overs.Add(BowlerID);
            return overs;
        }
        mb_IsSimulating = true;
        var innings = MatchState.CurrentInnings;
        for (var (runs, balls) = (iTotalRuns, iTotalBalls); balls > 0;)
        {
            var bowledOfThisOver = innings.TeamBallsFaced % 6;
            if (bowledOfThisOver == 0 && !(overs.Count == 0 && MatchState.isBowlerSelected))
            {
                SelectOpponentBowler();
            }
            var chunk = Math.Min(6 - bowledOfThisOver, balls);
            var charged = chunk == balls ? runs : RunsOfChunk(runs, balls, chunk);
            ChargeSimulated(charged, chunk, isNewOver: bowledOfThisOver == 0);
            innings.TeamBallsFaced += chunk;
            Session.statsManager.setManhattanDataSimulation(charged);
            overs.Add(BowlerID);
            runs -= charged;
            balls -= chunk;
        }
        mb_IsSimulating = false;
        SetFieldingTeamStats();
        return overs;
    }

    public void ResetForSimulation()
    {
        mb_IsNoBall = mb_IsBouncer = mb_IsWideBall = mb_IsLegBye = mb_IsDeadBall = mb_IsBye = mb_IsFreeHit = false;
    }

    /// <summary>About the rate that the rest of the stretch needs, so that no last over has to take a heap of runs.</summary>
    private int RunsOfChunk(int runs, int balls, int chunk)
    {
        var rate = (float)runs / balls * chunk;
        return Math.Clamp((int)MathF.Round(rate + (World.Random.Range(-3, 4) * chunk / 6f)), 0, runs);
    }

    private void ChargeSimulated(int runs, int balls, bool isNewOver)
    {
        m_BowlerStats.ballsBowled += balls;
        m_BowlerStats.runsGiven += runs;
        m_BowlerStats.runsGivenInAnOver = runs;
        m_BowlerStats.maidenOver += runs == 0 && isNewOver && balls == 6 ? 1 : 0;
        StoreFigures();
    }
}
