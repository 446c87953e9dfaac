namespace Sulvaret.Game;

/// <summary>The tournament that is played.</summary>
public sealed partial class TournamentFactory
{
    private static readonly WorldLocal<TournamentFactory> Running = new();

    public Defines.TournamentType _tournamentType;

    /// <summary>Of the match that is played next.</summary>
    public TournamentStage Stage { get; set; }

    /// <summary>Whom the scenes of a ceremony are about, if not the man of the match. The cup sets it before it shows them.</summary>
    public CupHonour? Honour { get; set; }

    public static TournamentFactory Instance => Running.GetOrCreate(static () => new TournamentFactory());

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

    public enum TournamentStage
    {
        League,
        KnockOut,
    }
}
