namespace Sulvaret.Game;

/// <summary>Sets up the career of a long-time player.</summary>
internal static class PlayedCareer
{
    public static void Enter()
    {
        var career = GameManager.Instance.playerAnalytics.PlayerAnalyticsPref;
        (career.MatchesPlayed, career.MatchesWon, career.RunsScored, career.WicketsLost, career.RunsGiven, career.WicketsTaken) = (48, 31, 3214, 141, 2890, 203);
        career.PlaySeconds = 71200;
        (career.Hundreds, career.Fifties, career.Sixes, career.Fours, career.LongestSix, career.FastestFifty) = (2, 17, 88, 301, 97.4f, 19);
        (career.BestBowlingScorer, career.BestBowlingWicketsTaken, career.BestBowlingRunsGiven) = ("V. Rao", 5, 17);
        (career.HighestIndividualScorer, career.HighestIndividualRuns, career.HighestIndividualBallsFaced) = ("K. Strathcarron", 118, 61);
        (career.HighestPartnershipScorer1, career.HighestPartnershipScorer2, career.HighestPartnershipScore, career.HighestPartnershipBalls) = ("K. Strathcarron", "D. Hobblethwaite", 141, 84);
        var wallet = EconomyHandler.Instance;
        (wallet.Coins, wallet.Tickets, wallet.CurrentLevel, wallet.XP) = (12450, 8, 12, wallet.GameEconomyDatas[12].XPRequired + 700);
        wallet.UnlockProductsBasedOnLevel();
        wallet.Tickets = 8;
        var store = StoreTransactionHandler.Instance;
        foreach (var item in new[] { ProductID.Bat4, ProductID.Gloves1, ProductID.Shoes2 })
        {
            store.SetKitbagSelectedItem(store[item].ProductType, store[item].SKU);
        }
    }

    public static void EnterForm()
    {
        var form = new PlayerForm();
        foreach (var (i, man) in QuickMatch.Chosen.Eleven.Eleven.Index())
        {
            form.Matches[man.ID] = [.. Enumerable.Range(0, 1 + (i * 3 % 5)).Select(match => new PlayerDeed
            {
                HasBatted = true, Runs = man.BattingRating * (match + i) % 71, IsNotOut = (i + match) % 4 == 0,
                HasBowled = man.IsFrontlineBowler, Wickets = (i + match) % 4, RunsGiven = 17 + (i * 7 % 20),
            })];
        }
        PlayerForm.Record.Save(form);
    }
}
