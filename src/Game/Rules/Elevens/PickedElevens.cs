namespace Sulvaret.Game;

/// <summary>The player's custom elevens, one per team and kind of match.</summary>
public sealed class PickedElevens
{
    public static readonly SavedRecord<PickedElevens> Record = new(RecordScope.Player) { IsSound = static picked => picked.Players is not null };

    /// <summary>Player IDs in batting order.</summary>
    public Dictionary<string, int[]> Players = [];

    public static string KeyOf(TeamInfo team, MatchKind kind) => kind switch
    {
        // Auction clubs share their names with regular teams but have different squads.
        { Tournament: Defines.TournamentType.AUCTION_PREMIER_LEAGUE } => team.m_Abbreviation + " auction league",
        { Mode: Defines.GameMode.SUPER_OVER } => team.m_Abbreviation + " super over",
        { Type: Defines.MatchType.TEST_MATCH } => team.m_Abbreviation + " test",
        _ => team.m_Abbreviation,
    };

    /// <summary>Discards the teams' custom elevens, for when their squads are replaced.</summary>
    public static void Forget(IEnumerable<TeamInfo> teams, MatchKind kind)
    {
        if (Record.Load() is not { } picked)
        {
            return;
        }
        foreach (var team in teams)
        {
            picked.Players.Remove(KeyOf(team, kind));
        }
        Record.Save(picked);
    }
}
