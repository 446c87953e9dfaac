/*
 * Carries an old-format career over into the current one and into the wallet. Levels, sessions and
 * purchases are overwritten outright, while most totals are replaced only by positive old values.
 * Experience goes through EconomyHandler, and the merged flag is saved before the old record is
 * deleted.
 */
namespace Sulvaret.Game;

public sealed partial class PlayerAnalytics
{
    /// <summary>Imports a career saved in the old format, once, and deletes the old record.</summary>
    private void MergeOldRMS()
    {
        // The flag is tested first, so a merged career never loads the old record. If there is no
        // record, the flag stays unset and the next call looks again.
        if (Career.IsOldRMSMerged || PlayerProfilePrefs.Record.Load() is not { } old)
        {
            return;
        }
        Career.PlayerBatsmanLevel = old.playerBatsmanLevel;
        Career.PlayerBowlerLevel = old.playerBowlerLevel;
        Career.PlayerFielderLevel = old.playerFielderLevel;
        if (old.bestPartnershipRecord is { firstPlayerName: not "", secondPlayerName: not "" } partnership)
        {
            SetHighestPartnership(partnership);
        }
        if (old.bestBattingEffortRecord is { Name: not "" } innings)
        {
            (Career.HighestIndividualScorer, Career.HighestIndividualRuns, Career.HighestIndividualBallsFaced) = (innings.Name, innings.RunsScored, innings.BallsFaced);
        }
        if (old.bestBallingFigureRecord is { Name: not "" } figures)
        {
            (Career.BestBowlingScorer, Career.BestBowlingRunsGiven, Career.BestBowlingWicketsTaken) = (figures.Name, figures.RunsGiven, figures.WicketsTaken);
        }
        Take(ref Career.FastestHundred, old.fastestCenuryRecord);
        Take(ref Career.FastestFifty, old.fastestFiftyRecord);
        Take(ref Career.MatchesPlayed, old.numberOfMatchesPlayed);
        Take(ref Career.MatchesWon, old.numberOfMatchesWon);
        Take(ref Career.RunsScored, old.totalRunsScored);
        Take(ref Career.RunsGiven, old.totalRunsConceded);
        Take(ref Career.WicketsTaken, old.totalWicketsTaken);
        Take(ref Career.WicketsLost, old.totalWicketsConceded);
        Take(ref Career.Hundreds, old.numberOfCentury);
        Take(ref Career.Fifties, old.numberOfFifty);
        Take(ref Career.Sixes, old.totalSixes);
        Take(ref Career.Fours, old.totalFours);
        Career.LongestSix = old.longestSixDistance > 0 ? old.longestSixDistance : Career.LongestSix;
        Career.TotalSessions = old.iNumberOfSession;
        Career.TotalPurchases = old.iNumberOfItemPurchase;
        var wallet = EconomyHandler.Instance;
        // Adds at least enough to reach the old level. With 200 XP now, 1000 required and 300 old
        // experience, it adds 800; if the wallet is already past the requirement, the old
        // experience is added in full.
        var exp = Math.Max(old.playerExperience, wallet.XPRequiredFor(old.playerLevel) - wallet.XP);
        wallet.UpdateEconomy(EconomyHandler.EconomyType.Exp, EconomyHandler.UpdationType.Increment, exp, bSavePrefs: true);
        // Saving the flag before deleting means that a record left behind by an interruption is
        // not imported a second time.
        Career.IsOldRMSMerged = true;
        Save();
        PlayerProfilePrefs.Record.Delete();

        // Replaces rather than adds: an old 40 overwrites a current 5, and an old 0 leaves the 5
        // alone.
        static void Take(ref int figure, int old) => figure = old > 0 ? old : figure;
    }
}
