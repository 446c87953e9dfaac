namespace Sulvaret.Game;

public static partial class TournamentFactory
{
    public enum TournamentFormat
    {
        League,
        KnockOut,
        LeagueAndKnockuot,
        Crusade,
    }

    public enum KnockoutType
    {
        Eliminator,
        Qualifier,
        Bottom_To_Top_Qualifier,
    }
}
