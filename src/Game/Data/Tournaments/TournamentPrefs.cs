namespace Sulvaret.Game;

/// <summary>A cup as it stands. Each keeps a record of its own, so several go on side by side.</summary>
public sealed class TournamentPrefs
{
    public static readonly SavedRecord<TournamentPrefs> Record = new(RecordScope.Kind) { IsSound = static cup => cup.fixtures is not null };

    /// <summary>In playing order; the last one is the final.</summary>
    public List<TournamentFactory.Match> fixtures = [];

    /// <summary>Who has won the cup.</summary>
    public int tournamentWinner = TournamentFactory.NOT_DECIDED;
}
