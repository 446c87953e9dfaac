namespace Sulvaret.Game;

// What the match pays when it is over.
public sealed partial class GameEconomyAnalytics
{
    // By format: 2 and 5 overs, 10, 20, 50.
    private static readonly float[] Bonuses = [0, 100, 400, 1000];
    private static readonly float[] EasyLimits = [50, 200, 300, 700];

    private static readonly Scale Experience = new([10, 100, 200, 500], 200, 100, 150, [300, 250, 200, 150, 100, 100], 200, 1200);
    private static readonly Scale Money = new([50, 75, 100, 200], 400, 200, 300, [600, 500, 400, 300, 200, 0], 300, 1500);

    private static GameManager Session => GameManager.Instance;

    /// <summary>None before the match is over.</summary>
    public MatchReward? Reward => earned.Reward;

    /// <summary>
    /// Pays the match. Wallet, reward and the end of the match are saved as one: killed at any moment, the player has been
    /// paid once or the match is not over.
    /// </summary>
    internal void Pay(MatchOutcome outcome)
    {
        var wallet = EconomyHandler.Instance;
        var reward = new MatchReward
        {
            Exp = AmountOf(outcome, earned.Exp, Experience),
            Coins = AmountOf(outcome, earned.Coins, Money),
            LevelBefore = wallet.CurrentLevel,
        };
        earned.Reward = reward;
        wallet.UpdateEconomy(EconomyHandler.EconomyType.Coins, EconomyHandler.UpdationType.Increment, reward.Coins, bSavePrefs: false);
        wallet.UpdateEconomy(EconomyHandler.EconomyType.Exp, EconomyHandler.UpdationType.Increment, reward.Exp, bSavePrefs: true);
        Save();
    }

    /// <summary>The reward piece by piece; the pieces add up to it.</summary>
    public IReadOnlyList<RewardPart> PartsOf(MatchReward reward)
    {
        var parts = new List<RewardPart>();
        var rest = (reward.Exp, reward.Coins);
        if (!Session.IsTestMatch && IsPlayedOut)
        {
            foreach (var (type, one, many) in new[]
            {
                (AnalyticsType.Four, "FOUR", "FOURS"), (AnalyticsType.Six, "SIX", "SIXES"), (AnalyticsType.WicketTaken, "WICKET TAKEN", "WICKETS TAKEN"),
                (AnalyticsType.WicketLost, "WICKET LOST", "WICKETS LOST"), (AnalyticsType.FourConceded, "FOUR CONCEDED", "FOURS CONCEDED"),
                (AnalyticsType.SixConceded, "SIX CONCEDED", "SIXES CONCEDED"),
            })
            {
                if (earned.Events[(int)type] is > 0 and var count)
                {
                    var (exp, coins) = ((int)(2 * count * expMultiplier[(int)type]), (int)(2 * count * coinsMultiplier[(int)type]));
                    parts.Add(new RewardPart($"{count} {(count == 1 ? one : many)}", exp, coins));
                    rest = (rest.Exp - exp, rest.Coins - coins);
                }
            }
        }
        parts.Insert(0, new RewardPart(rest is { Exp: < 0, Coins: < 0 } ? "LIMIT ON " + Session.matchSettings.difficulty : "MATCH PLAYED", rest.Exp, rest.Coins));
        return parts;
    }

    /// <summary>The player has not skipped more than half of the match.</summary>
    private bool IsPlayedOut =>
        MatchInfo.Current!.inningsData[0].TeamBallsFaced + MatchInfo.Current.inningsData[1].TeamBallsFaced <= earned.BallsFaced * 2;

    private int AmountOf(MatchOutcome outcome, float amount, Scale scale) =>
        (int)MathF.Ceiling(Session.RewardMultiplier * 2 * (Session.IsTestMatch ? OfTest(outcome, amount, scale) : OfLimitedOvers(amount, scale)));

    private float OfLimitedOvers(float amount, Scale scale)
    {
        var format = Session.matchSettings.overs switch { 2 or 5 => 0, 10 => 1, 20 => 2, 50 => 3, _ => -1 };
        var (least, bonus, limit) = format < 0 ? (0, 0, 0) : (scale.Least[format], Bonuses[format], EasyLimits[format]);
        if (InternetReachability.reachability == InternetReachability.Reachability.NotReachable || !IsPlayedOut)
        {
            return least;
        }
        var earnedNow = MathF.Ceiling(MathF.Max(least, bonus + amount));
        return Session.matchSettings.difficulty is "VERY EASY" or "EASY" ? MathF.Min(earnedNow, limit) : earnedNow;
    }

    private float OfTest(MatchOutcome outcome, float amount, Scale scale)
    {
        var day = Math.Clamp((MatchInfo.Current!.getTotalOversBowled() - 1) / Defines.testNumOfOversInADay, 0, scale.WinWithinDays.Length - 1);
        var result = outcome.IsUsersWin ? scale.Win + scale.WinWithinDays[day] : outcome.Winner is null ? scale.Draw : scale.Loss;
        // Skipping five days takes a minute, and must not pay for more than was played.
        var played = MathF.Min(1, (float)earned.BallsFaced / Math.Max(1, MatchInfo.Current!.getTotalBallsBowled()));
        return played * Math.Clamp(amount + (earned.BallsFaced / 6) + result, scale.LeastOfTest, scale.MostOfTest);
    }

    /// <param name="Least">By format.</param>
    private sealed record Scale(float[] Least, float Win, float Loss, float Draw, float[] WinWithinDays, float LeastOfTest, float MostOfTest);
}
