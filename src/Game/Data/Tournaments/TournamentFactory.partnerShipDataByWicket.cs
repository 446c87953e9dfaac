namespace Sulvaret.Game;

public sealed partial class TournamentFactory
{
    /// <summary>One partnership of the player's side in one fixture.</summary>
    public sealed class partnerShipDataByWicket
    {
        public int partnerShipRuns;
        public int partnerShipBalls;
    }
}
