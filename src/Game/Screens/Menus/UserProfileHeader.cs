using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The current player's name and career totals on the main menu.</summary>
public sealed class UserProfileHeader : Component
{
    [Child("Player/Name")]
    private readonly Text userName = null!;

    [Child("Matches")]
    private readonly PlateNumber totalMatches = null!;

    [Child("Won")]
    private readonly PlateNumber totalWins = null!;

    [Child("Runs")]
    private readonly PlateNumber totalRuns = null!;

    public void UpdateUserProfile()
    {
        var career = GameManager.Instance.playerAnalytics.PlayerAnalyticsPref;
        userName.Value = LocalPlayers.NameOf(LocalPlayers.Current);
        (totalMatches.Value, totalWins.Value, totalRuns.Value) = (career.MatchesPlayed, career.MatchesWon, career.RunsScored);
    }
}
