namespace Sulvaret.Game;

public sealed partial class UITournament
{
    /// <summary>A cup of the tournament menu. The wallet's table names the level that goes with it.</summary>
    public enum TournamentTag
    {
        None = -1,
        Associate,
        AsiaCup,
        ChampionsCup,
        WorldCup,
    }
}
