namespace Sulvaret.Game;

/// <summary>
/// A match to begin, whoever begins it: the menu, a cup, the command line or the result screen that asks for another. From
/// then on the session holds it, see <see cref="GameManager.Setup"/>.
/// </summary>
/// <param name="Team">The id of the player's side.</param>
/// <param name="Settings">Length, level, ground and hour. The match gets a copy.</param>
public sealed record MatchSetup(MatchKind Kind, int Team, int Against, UIMatchSettings.Settings Settings)
{
    public const int NoFixture = -1;

    /// <summary>Its place among the fixtures of a cup.</summary>
    public int Fixture { get; init; } = NoFixture;

    /// <summary>The computer plays both sides.</summary>
    public bool IsComputerOnly { get; init; }

    /// <summary>What is at stake, or else how long it lasts: "WORLD CUP", "SUPER OVER", "20 OVERS".</summary>
    public string Title => Kind switch
    {
        { Mode: Defines.GameMode.TOURNAMENT } => TournamentFactory.NameOf(Kind.Tournament),
        { Mode: Defines.GameMode.SUPER_OVER } => "SUPER OVER",
        { Type: Defines.MatchType.TEST_MATCH } => "TEST MATCH",
        _ => $"{Settings.overs} OVERS",
    };
}
