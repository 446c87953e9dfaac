namespace Sulvaret.Game;

/// <summary>
/// Older versions shared hints, the quick match and hand-set fields between all players of a computer. The first player has
/// kept those keys; every other player from such a save gets a copy, once.
/// </summary>
internal static class SharedPreferenceUpgrade
{
    /// <summary>Written whenever a match is started, so a player who has played without it last played in an older version.</summary>
    private const string LastGameMode = "GameMode";

    // The keys as older versions wrote them, even if they have since been renamed.
    private static readonly string[] SharedKeys =
    [
        "QuickMatch", "FirstBallsBatted", "FirstBallsBowled", "LessonsLearned", "LessonsShownAgain", "MatchType", "TournamentType",
        "NumberOfMatches", "NumberOfMatchesWin",
    ];

    /// <summary>Call for the current player before any of that player's preferences are read.</summary>
    public static void Apply()
    {
        var preferences = World.Current.Preferences;
        if (LocalPlayers.Current == 0 || preferences.Has(LocalPlayers.OwnKey(LastGameMode)) || !HasPlayed())
        {
            return;
        }
        // Copy the key that marks the upgrade as done last, so that an interrupted upgrade finishes at the next start.
        foreach (var key in preferences.Keys.Where(WasShared).Append(LastGameMode))
        {
            if (!preferences.Has(LocalPlayers.OwnKey(key)))
            {
                preferences.Copy(key, LocalPlayers.OwnKey(key));
            }
        }
    }

    private static bool HasPlayed() =>
        MatchKind.All.Any(GameEntryPrefs.Record.Exists) || PlayerAnalytics.PlayerAnalyticsPrefs.Record.Load() is { MatchesPlayed: > 0 };

    /// <summary>A custom field has one key per fielder, ending in his slot number.</summary>
    private static bool WasShared(string key) =>
        SharedKeys.Contains(key) || key.TrimEnd("0123456789".ToCharArray()) is "PlayerPos_" or "PlayerPosTestMatch_";
}
