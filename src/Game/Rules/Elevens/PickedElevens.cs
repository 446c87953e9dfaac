namespace Sulvaret.Game;

/// <summary>The elevens that the player has changed, one for a side and a kind of match.</summary>
public sealed class PickedElevens
{
    public static readonly SavedRecord<PickedElevens> Record = new(RecordScope.Player) { IsSound = static picked => picked.Players is not null };

    /// <summary>Players' ids in batting order.</summary>
    public Dictionary<string, int[]> Players = [];

    public static string KeyOf(TeamInfo team, MatchKind kind) => kind switch
    {
        // Its sides are bought, and bear the names of others.
        { Tournament: Defines.TournamentType.AUCTION_PREMIER_LEAGUE } => team.m_Abbreviation + " auction league",
        { Mode: Defines.GameMode.SUPER_OVER } => team.m_Abbreviation + " super over",
        { Type: Defines.MatchType.TEST_MATCH } => team.m_Abbreviation + " test",
        _ => team.m_Abbreviation,
    };

    /// <summary>The sides get new men: what was picked from the old ones says nothing any more.</summary>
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
