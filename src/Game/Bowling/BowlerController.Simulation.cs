namespace Sulvaret.Game;

public sealed partial class BowlerController
{
    /// <summary>Spreads skipped play over the bowlers.</summary>
    /// <returns>Who bowled, one id an over.</returns>
    public List<int> UpdateBowlerForSimulation(int iTotalRuns, int iTotalBalls, int iTotalWickets, bool isMatchEnding) =>
        throw new NotImplementedException();

    public void ResetForSimulation()
    {
        mb_IsNoBall = mb_IsBouncer = mb_IsWideBall = mb_IsLegBye = mb_IsDeadBall = mb_IsBye = mb_IsFreeHit = false;
    }
}
