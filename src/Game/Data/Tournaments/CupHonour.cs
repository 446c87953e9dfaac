namespace Sulvaret.Game;

/// <summary>An award presented at the end of a cup, to the winners or to the player of the tournament.</summary>
public sealed record CupHonour(Defines.TournamentType Cup, int TeamID)
{
    /// <summary>The player of the tournament; null for a team award.</summary>
    public int? PlayerID { get; init; }

    /// <summary>His figures across all matches.</summary>
    public string Figures { get; init; } = "";
}
