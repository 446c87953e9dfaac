namespace Sulvaret.Game;

public partial class BatsmanController
{
    /// <summary>Skipped play is being spread over the batsmen; looks and records wait until it is done.</summary>
    public bool mb_IsSimulating;

    /// <summary>Spreads skipped play over the batsmen.</summary>
    /// <param name="bowlerList">Who bowled it, one id an over.</param>
    public void UpdateBatsmanForSimulation(int iTotalRuns, int iTotalBalls, int iTotalWickets, List<int> bowlerList) =>
        throw new NotImplementedException();
}
