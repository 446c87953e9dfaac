namespace Sulvaret.Game;

/// <summary>A kind of match. Each kind has its own saved match.</summary>
/// <param name="Tournament">Used only in tournament mode.</param>
public readonly record struct MatchKind(
    Defines.GameMode Mode, Defines.MatchType Type = Defines.MatchType.NORMAL, Defines.TournamentType Tournament = Defines.TournamentType.NONE)
{
    /// <summary>All the kinds that can be saved and resumed.</summary>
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

    /// <summary>A record's file name, without folder or extension.</summary>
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
