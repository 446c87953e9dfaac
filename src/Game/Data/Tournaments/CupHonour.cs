namespace Sulvaret.Game;

/// <summary>What is told and shown at the end of a cup: who won it, or who was the best of all its players.</summary>
public sealed record CupHonour(Defines.TournamentType Cup, int TeamID)
{
    /// <summary>The best player; none when the side is honoured.</summary>
    public int? PlayerID { get; init; }

    /// <summary>What he did in all matches.</summary>
    public string Figures { get; init; } = "";
}
