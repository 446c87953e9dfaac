namespace Sulvaret.Game;

/// <summary>How a limited-overs match ended. Every screen that names a winner reads it here.</summary>
public readonly record struct MatchOutcome
{
    private MatchOutcome(TeamInfo? winner, string margin) => (Winner, Margin) = (winner, margin);

    /// <summary>None when the scores are level.</summary>
    public TeamInfo? Winner { get; }

    /// <summary>Such as "7 WICKETS" or "30 RUNS".</summary>
    public string Margin { get; }

    public bool IsUsersWin => Winner is { } winner && winner.TeamID == GameManager.Instance.userTeam;

    public string Text => Winner is null ? "MATCH WAS DRAW" : $"{Winner.m_DisplayName} WON BY {Margin}";

    public static MatchOutcome Of(MatchInfo match)
    {
        var (first, second) = (new InningsSheet(match, 0), new InningsSheet(match, 1));
        var lead = RainController.ScoreToBeat - second.Data.TotalRuns;
        // A super over ends with the second wicket, so there are fewer in hand.
        var wicketsInHand = GamePlayController.Instance.m_BowlerController.kNumberOfWicket - second.Data.TeamWickets;
        return lead switch
        {
            < 0 => new MatchOutcome(second.BattingTeam, wicketsInHand + " WICKETS"),
            > 0 => new MatchOutcome(first.BattingTeam, lead + " RUNS"),
            _ => new MatchOutcome(null, ""),
        };
    }
}
