namespace Sulvaret.Game;

/// <summary>What is played. Every kind keeps a saved match of its own beside the others'.</summary>
/// <param name="Tournament">Counts in tournaments only.</param>
public readonly record struct MatchKind(
    Defines.GameMode Mode, Defines.MatchType Type = Defines.MatchType.NORMAL, Defines.TournamentType Tournament = Defines.TournamentType.NONE)
{
    /// <summary>All that can be left and taken up again.</summary>
    public static IEnumerable<MatchKind> All =>
    [
        new(Defines.GameMode.QUICK_MATCH),
        new(Defines.GameMode.QUICK_MATCH, Defines.MatchType.TEST_MATCH),
        new(Defines.GameMode.SUPER_OVER),
        .. Enum.GetValues<Defines.TournamentType>()
            .Where(static tournament => tournament != Defines.TournamentType.NONE)
            .Select(OfCup),
    ];

    public static MatchKind OfCup(Defines.TournamentType cup) => new(Defines.GameMode.TOURNAMENT, Tournament: cup);

    /// <summary>The name of a record's file, without folder and ending.</summary>
    internal string NameOf(string record, string ownName)
    {
        var name = record + Mode switch
        {
            Defines.GameMode.QUICK_MATCH => "",
            Defines.GameMode.TOURNAMENT => "_" + Tournament,
            _ => "_" + Mode,
        };
        if (Type == Defines.MatchType.TEST_MATCH)
        {
            if (ownName.Length == 0)
            {
                name += "_TEST_MATCH";
            }
            else if (Mode == Defines.GameMode.QUICK_MATCH)
            {
                ownName = "TEST_MATCH";
            }
        }
        return ownName.Length > 0 ? name + "_" + ownName : name;
    }
}
