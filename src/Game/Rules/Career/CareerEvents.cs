/*
 * Sends analytics events drawn from the match, the career totals and the wallet, and does nothing
 * until analytics is initialized. The level events are sent only if the match reward raised the
 * level.
 */
namespace Sulvaret.Game;

/// <summary>Logs the player's progress after each match, with the values grouped into ranges.</summary>
internal static class CareerEvents
{
    public static void Note(MatchInfo match)
    {
        var (events, wallet, career) = (FirebaseAnalyticsHandler.Instance, EconomyHandler.Instance, GameManager.Instance.playerAnalytics.PlayerAnalyticsPref);
        if (!events.isInitialized)
        {
            return;
        }
        // Log the player's index on this computer, never the name.
        events.SetUserID($"Player{LocalPlayers.Current + 1}");
        // The float factor comes first, so the division keeps its fraction: 1 win in 4 gives 25,
        // not 0.
        events.SetPlayerWinRateEvent(100f * career.MatchesWon / career.MatchesPlayed);
        // Without a ball faced by the user's team there is no run rate to send.
        if (Array.Find(match.inningsData, innings => innings.teamId_Batting == match.userTeam && innings.TeamBallsFaced > 0) is { } own)
        {
            events.SetPlayerRunRateEvent(own.RunRate);
        }
        events.SetPlayerCurrencyEvent(wallet.Tickets);
        if (GameEconomyAnalytics.Instance.Reward is { } reward && reward.LevelBefore < wallet.CurrentLevel)
        {
            events.SetEventsOnLevelComplete(FirebaseCustomEvent.EVENT_PlayerLevel, wallet.CurrentLevel);
            events.CalculateGameSessionIntoHour(AdsManager.Instance.HoursPlayed, AdsManager.Instance.Sessions);
            // Guards the lookup of the next level: with 10 entries, level 8 reads index 9 and
            // level 9 sends nothing.
            if (wallet.CurrentLevel + 1 < wallet.GameEconomyDatas.Count)
            {
                events.SetPlayerRequiredXp((int)(wallet.GameEconomyDatas[wallet.CurrentLevel + 1].XPRequired - wallet.XP));
            }
        }
    }
}
