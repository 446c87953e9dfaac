namespace Sulvaret.Game;

public sealed partial class UITournament
{
    /// <summary>A cup in the tournament menu. The wallet's table gives the level for each.</summary>
    public enum TournamentTag
    {
        None = -1,
        Associate,
        AsiaCup,
        ChampionsCup,
        WorldCup,
    }
}
