namespace Sulvaret.Game;

/// <summary>
/// The state of one match: both elevens, everyone's figures, the batsmen at the crease and up to four innings. It is saved after every
/// ball, and a match resumes exactly where it was last saved.
/// </summary>
public sealed partial class MatchInfo : PlayerDataBase
{
    private static readonly WorldLocal<MatchInfo> InPlay = new();

    public const int MAX_PLAYERS_SQUAD = 11;
    public const int MAX_FALL_OF_WICKETS = 10;

    public GameManager gameManager = null!;

    public RainPlan Rain { get; private set; } = null!;

    /// <summary>The loaded match; null outside a match and before the toss is complete.</summary>
    public static MatchInfo? Current
    {
        get => InPlay.Value;
        set => InPlay.Value = value;
    }

    public InningsData CurrentInnings => inningsData[currentInningsIndex];

    /// <summary>True until the over's first ball has been bowled, even if that is a wide or a no-ball: either costs the bowler a run.</summary>
    public bool IsOverNew => CurrentInnings.TeamBallsFaced % 6 == 0 && currentBowlerStats is { runsGivenInAnOver: 0 };

    public List<BatsmanController.BatsmanStats> UserBatsmenStats =>
        currentInningsIndex < 2 ? userBatsmenStats : userBatsmenStats2ndInnings;

    public List<BowlerController.BowlerStats> UserBowlerStats =>
        currentInningsIndex < 2 ? userBowlerStats : userBowlerStats2ndInnings;

    public List<BatsmanController.BatsmanStats> OpponentBatsmenStats =>
        currentInningsIndex < 2 ? opponentBatsmenStats : opponentBatsmenStats2ndInnings;

    public List<BowlerController.BowlerStats> OpponentBowlerStats =>
        currentInningsIndex < 2 ? opponentBowlerStats : opponentBowlerStats2ndInnings;

    public int[] UserTeamBattingOrder =>
        currentInningsIndex < 2 ? userteamBattingOrder : userteamBattingOrder2ndInnings;

    public List<BatsmanController.BatsmanStats> BattingSideBatsmenStats =>
        gameManager.isUserBatting ? UserBatsmenStats : OpponentBatsmenStats;

    public List<BowlerController.BowlerStats> BowlingSideBowlerStats =>
        gameManager.isUserBatting ? OpponentBowlerStats : UserBowlerStats;

    public List<PlayerDetails> BattingSidePlayers => gameManager.isUserBatting ? userPlayerDetails : opponentPlayerDetails;

    public List<PlayerDetails> BowlingSidePlayers => gameManager.isUserBatting ? opponentPlayerDetails : userPlayerDetails;

    private bool IsTest => gameManager.IsTestMatch;

    private bool IsNets => gameManager.IsNets;

    /// <summary>Creates the state for a new match or innings, or loads the saved one.</summary>
    public void Initialize(RainPlan rain)
    {
        gameManager = GameManager.Instance;
        Rain = rain;
        InitializeInGamePrefs();
        if (IsNets)
        {
            return;
        }
        foreach (var batsman in currentPlayingBatsmenStats)
        {
            batsman.Take(BattingSidePlayers.Find(player => player.ID == batsman.ID), IsTest);
        }
        CurrentInnings.teamId_Batting = gameManager.isUserBatting ? userTeam : opponentTeam;
        if (!gameManager.IsPlayerBatting)
        {
            isOpenerSelected = isBatsmanSelected = true;
        }
    }

    /// <summary>Adds a ball to the over's history, dropping the oldest entries if it gets too long.</summary>
    public void SetRunsInEachOver(string ball)
    {
        const int longest = 16;
        var history = CurrentInnings.RunsInAOver + ball + " ";
        while (history.Length > longest)
        {
            history = history[(history.IndexOf(' ', StringComparison.Ordinal) + 1)..];
        }
        CurrentInnings.RunsInAOver = history;
    }

    internal void SetRunsInEachOver(ScoredBall ball)
    {
        // This over has had no legal ball yet, so any in the history belong to the previous over.
        var history = CurrentInnings.RunsInAOver.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (ball.Ball % 6 == 0 && history.Any(static entry => !entry.Contains('B')))
        {
            CurrentInnings.RunsInAOver = "";
        }
        if (ball.IsWicket)
        {
            SetRunsInEachOver("W");
        }
        else if (ball.IsExtraBall)
        {
            SetRunsInEachOver((ball.IsNoBall ? "NB" : "WB") + (ball.RunsTaken > 0 ? ball.RunsTaken : ""));
        }
        else if (!ball.IsDeadBall)
        {
            SetRunsInEachOver(ball.RunsTaken.ToString());
        }
    }

    /// <summary>Clears the over once it has been shown, so that a resumed match doesn't show it again.</summary>
    public void ClearOverHistory()
    {
        CurrentInnings.RunsInAOver = "";
        SaveInGameDataPrefs(false);
    }

    /// <summary>Promotes a player to the next batting position. Those he passes keep their order.</summary>
    public void UpdateUserTeamBattingOrder(int placeInEleven)
    {
        var order = UserTeamBattingOrder;
        if (currentBattingOrderIndex >= order.Length)
        {
            return;
        }
        var from = Array.IndexOf(order, placeInEleven, currentBattingOrderIndex);
        if (from < 0)
        {
            from = order.Length - 1;
        }
        Array.Copy(order, currentBattingOrderIndex, order, currentBattingOrderIndex + 1, from - currentBattingOrderIndex);
        order[currentBattingOrderIndex] = placeInEleven;
        currentBattingOrderIndex++;
        LoggerUtil.Log("Batting order: , " + string.Join(", ", order));
    }

    public void setUserBatsmanStats(List<BatsmanController.BatsmanStats> records)
    {
        if (currentInningsIndex < 2)
        {
            userBatsmenStats = records;
        }
        else
        {
            userBatsmenStats2ndInnings = records;
        }
    }

    public void setOpponentBatsmanStats(List<BatsmanController.BatsmanStats> records)
    {
        if (currentInningsIndex < 2)
        {
            opponentBatsmenStats = records;
        }
        else
        {
            opponentBatsmenStats2ndInnings = records;
        }
    }

    public int OpponentOf(int teamId) => teamId == userTeam ? opponentTeam : userTeam;

    /// <summary>A team's runs in the whole match.</summary>
    public int getTeamRuns(int teamId)
    {
        var runs = 0;
        foreach (var innings in inningsData)
        {
            runs += innings.teamId_Batting == teamId ? innings.TotalRuns : 0;
        }
        return runs;
    }

    /// <summary>The winner's ID once the match is over; -1 for a tie or a draw.</summary>
    public int getWinner() => MatchOutcome.Of(this).Winner?.TeamID ?? -1;

    public float getCurrentRunRate() => CurrentInnings.RunRate;

    /// <summary>The run rate to match, which is that of the previous innings. Not valid in the first innings.</summary>
    public float getRequiredRunrate() => inningsData[currentInningsIndex - 1].RunRate;

    public int getBattingTeamCaptainId() => PlayerDataBase.PlayerDetails.CaptainOf(BattingSidePlayers).ID;
}
