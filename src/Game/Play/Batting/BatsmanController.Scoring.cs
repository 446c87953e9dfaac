namespace Sulvaret.Game;

// The batting side's scorer: what one delivery does to runs, extras, wickets, strike and the men at the crease.
public partial class BatsmanController
{
    /// <summary>The two men at the crease, by slot; a newcomer takes the slot of the man who got out.</summary>
    public BatsmanStats[] m_BatsmenStats = [new(), new()];

    /// <summary>The striker's slot.</summary>
    public int mi_OnStrikeIndex;

    public BatsmanHand m_BatsmanOnStrikeHandType;

    public bool mb_IsOut;

    /// <summary>This ball's dismissal; stale unless <see cref="mb_IsOut"/> is set.</summary>
    public BattingStatus m_BatsmanOutEvent = BattingStatus.kNone;

    public int mi_CaughtByFielderID;

    /// <summary>Runs of this ball: 4 or 6 from the boundary, else 0 until the ball is scored.</summary>
    public int m_RunsTaken;

    public bool IsBoundary { get; set; }

    private static GameManager Session => GameManager.Instance;

    public BatsmanStats GetOnStrikeBatsmanStats() => m_BatsmenStats[mi_OnStrikeIndex];

    public BatsmanStats GetNonStrikeBatsmanStats() => m_BatsmenStats[1 - mi_OnStrikeIndex];

    public int GetBatsmanIndexForID(int id) =>
        GetOnStrikeBatsmanStats().ID == id ? mi_OnStrikeIndex : 1 - mi_OnStrikeIndex;

    public SceneObject GetBatsmanObjectForID(int id) => m_BatsmanObjects[m_BatsmenStats[0].ID == id ? 0 : 1];

    /// <summary>The man this ball dismissed.</summary>
    public BatsmanStats GetBatsmanOutStats() => BatsmanDismissedBy(m_BatsmanOutEvent);

    private BatsmanStats BatsmanDismissedBy(BattingStatus outEvent) =>
        outEvent == BattingStatus.kRunOut && GetOnStrikeBatsmanStats().ID != mi_BatsmanIDRBW
            ? GetNonStrikeBatsmanStats()
            : GetOnStrikeBatsmanStats();

    /// <summary>The one way in which anybody tells the scorer of a dismissal.</summary>
    public void SetBatsmanOutEvent(BattingStatus outEvent)
    {
        mb_IsOut = true;
        m_BatsmanOutEvent = outEvent;
        CommentaryManager.Instance.isLBW = true;
        if (!ReplayManager.Instance.isReplay)
        {
            ReplayManager.Instance.replayData.outEvent = outEvent;
        }
    }

    /// <summary>This ball's runs: the boundary's, or those that were run. A run-out counts the run it ended too.</summary>
    public Defines.ScoreEvent GetScoreEvent2()
    {
        if (!IsBoundary)
        {
            m_RunsTaken += RunsRun;
        }
        return (Defines.ScoreEvent)m_RunsTaken;
    }

    /// <summary>The same for the screens, which leave the ball unscored.</summary>
    public Defines.ScoreEvent GetScoreEvent()
    {
        if (IsBoundary)
        {
            return (Defines.ScoreEvent)m_RunsTaken;
        }
        mf_ApplicableRun = 0;
        return (Defines.ScoreEvent)(m_RunsTaken + RunsRun);
    }

    private int RunsRun => mb_IsRunOut ? mi_RunsWhenWicketBroke + 1 : m_RunsTakenWhileRunning;

    /// <summary>Scores one ball for the batting side, before the bowler is charged.</summary>
    public void UpdateScoreAndStats(
        Defines.ScoreEvent scoreEvent, BowlerController.BowlerExtraRunEvent bowlerExtraRunEvent, BattingStatus outEvent)
    {
        if (ReplayManager.Instance.isReplay)
        {
            return;
        }
        var match = GamePlayController.Instance;
        var bowler = match.m_BowlerController;
        var hitBat = match.m_BallController.mb_HitBat;
        var innings = MatchState.CurrentInnings;
        var striker = GetOnStrikeBatsmanStats();
        var runs = (int)scoreEvent;
        var isNoBall = bowlerExtraRunEvent == BowlerController.BowlerExtraRunEvent.kNoBall;
        var isExtraBall = isNoBall || bowlerExtraRunEvent == BowlerController.BowlerExtraRunEvent.kWideBall;
        Session.iScoreInLastBall = runs;

        if (mb_IsOut)
        {
            RecordDismissal(outEvent);
        }
        CountBall(isNoBall, isExtraBall, isBye: bowler.mb_IsBye && !hitBat, bowler.mb_IsDeadBall);
        if (isExtraBall)
        {
            innings.TotalRuns++;
            innings.Extras++;
        }
        if (mb_IsRunOut)
        {
            CreditRuns(Math.Max(0, runs - 1), hitBat);
        }
        else if (!mb_IsOut)
        {
            CreditRuns(runs, hitBat);
            RecordBoundary(runs, hitBat);
            if (isExtraBall || !bowler.mb_IsDeadBall)
            {
                MatchState.SetRunsInEachOver(isExtraBall ? (isNoBall ? "NB" : "WB") + (runs > 0 ? runs : "") : runs.ToString());
            }
        }
        if (mb_IsOut)
        {
            NoteFallOfWicket();
        }
        UpdateStatistics(striker, runs, isExtraBall);
        if (!bowler.mb_IsDeadBall && StrikeChanges(runs, isExtraBall, bowler.m_BowlerStats.ballsBowled, outEvent))
        {
            ChangeStrike();
        }
        mi_BatsmanIDRBW = -1;
        m_RunsTakenWhileRunning = 0;
        SaveStatsToInGameDataPrefs();
        if (mb_IsOut && !Session.IsPlayerBatting && innings.TeamWickets < MatchInfo.MAX_FALL_OF_WICKETS)
        {
            SelectOpponentBatsMan(innings.TeamWickets);
        }
        GameEconomyAnalytics.Instance.Save();
    }

    private void RecordDismissal(BattingStatus outEvent)
    {
        HandleAIWicketFallen();
        var bowler = GamePlayController.Instance.m_BowlerController.BowlerID;
        var batsman = BatsmanDismissedBy(outEvent);
        batsman.SetStatus(outEvent);
        batsman.bowledBy = bowler;
        switch (outEvent)
        {
            case BattingStatus.kOutEdge or BattingStatus.kCatchOut:
                batsman.caughtBy = mi_CaughtByFielderID;
                break;
            case BattingStatus.kCaughtAndBowled:
                batsman.caughtBy = bowler;
                break;
            case BattingStatus.kStumped:
                batsman.stumpedBy = GamePlayController.Instance.m_KeeperController.m_KeeperStats?.ID ?? 0;
                break;
        }
        MatchState.CurrentInnings.TeamWickets++;
        MatchState.SetRunsInEachOver("W");
        Reward(GameEconomyAnalytics.AnalyticsType.WicketLost, GameEconomyAnalytics.AnalyticsType.WicketTaken);
    }

    /// <summary>Called when the ball's runs are in the total, which a run-out or a wide may have raised.</summary>
    private static void NoteFallOfWicket()
    {
        var innings = MatchState.CurrentInnings;
        innings.FallOfWicket[innings.TeamWickets - 1] = innings.TotalRuns;
        MatchState.currentPartnerShip = 0;
        MatchState.partnershipCutSceneLevel = 0;
    }

    private void CountBall(bool isNoBall, bool isExtraBall, bool isBye, bool isDeadBall)
    {
        if (isNoBall || (!isExtraBall && !isBye && !isDeadBall))
        {
            GetOnStrikeBatsmanStats().ballFaced++;
        }
        if (!isExtraBall && (isBye || !isDeadBall))
        {
            MatchState.CurrentInnings.TeamBallsFaced++;
        }
    }

    /// <summary>Every run goes to the total and either to the striker or to the extras, so the card always adds up.</summary>
    private void CreditRuns(int runs, bool hitBat)
    {
        MatchState.CurrentInnings.TotalRuns += runs;
        if (hitBat)
        {
            GetOnStrikeBatsmanStats().runScored += runs;
            MatchState.currentPartnerShip += runs;
        }
        else
        {
            MatchState.CurrentInnings.Extras += runs;
        }
    }

    private static void RecordBoundary(int runs, bool hitBat)
    {
        MatchState.CurrentInnings.TotalSixes += runs >= 6 ? 1 : 0;
        MatchState.CurrentInnings.TotalFours += runs is 4 or 5 ? 1 : 0;
        if (hitBat && runs == 4)
        {
            Reward(GameEconomyAnalytics.AnalyticsType.Four, GameEconomyAnalytics.AnalyticsType.FourConceded);
        }
        else if (hitBat && runs == 6)
        {
            Reward(GameEconomyAnalytics.AnalyticsType.Six, GameEconomyAnalytics.AnalyticsType.SixConceded);
        }
    }

    private static void Reward(GameEconomyAnalytics.AnalyticsType batting, GameEconomyAnalytics.AnalyticsType bowling) =>
        GameEconomyAnalytics.Instance.RecordGameAnalytics(Session.isUserBatting ? batting : bowling, 1);

    private void UpdateStatistics(BatsmanStats striker, int runs, bool isExtraBall)
    {
        var statistics = Session.statsManager;
        if (!statistics.isInitializedStatManager)
        {
            return;
        }
        statistics.setPartnerShipData(striker, GetNonStrikeBatsmanStats());
        if (!mb_IsOut && !mb_IsRunOut && !isExtraBall && runs > 0)
        {
            statistics.setWagonWheelDataScore(
                GamePlayController.Instance.m_FieldingManager.BallFielderIntersectionPoint, striker, IsBoundary, runs);
        }
        statistics.setManhattanData();
        statistics.SaveStatsPrefs();
        if (Session.IsPlayerBatting)
        {
            Array.ForEach(m_BatsmenStats, NoteMilestone);
        }
    }

    private static void NoteMilestone(BatsmanStats batsman)
    {
        if (batsman.runScored >= 50)
        {
            Session.playerAnalytics.SetPlayerAnalytics(
                batsman.runScored >= 100 ? PlayerAnalytics.PlayerAnalyticsType.FastestHundred : PlayerAnalytics.PlayerAnalyticsType.FastestFifty,
                batsman.ballFaced);
        }
    }

    /// <summary>
    /// Whether the men at the crease face the other way round next ball. Odd runs and the end of an over each turn it;
    /// after a run-out or a catch on the run it depends on whether the two had crossed.
    /// </summary>
    /// <param name="ballsBowled">The bowler's, without this ball.</param>
    private bool StrikeChanges(int runs, bool isExtraBall, int ballsBowled, BattingStatus outEvent)
    {
        var isOdd = runs % 2 != 0;
        var isLastBall = ballsBowled % 6 == 5 && !isExtraBall;
        var isOnTheRun = mb_IsOut
            && (outEvent == BattingStatus.kRunOut || (outEvent == BattingStatus.kCatchOut && runs > 0));
        if (!isOnTheRun)
        {
            return !mb_IsRunOut && isOdd != isLastBall;
        }
        return mb_RBWHasCrossedMidPitch ? isOdd != isLastBall : isOdd == isLastBall || !mb_IsRunOut;
    }

    public void ChangeStrike()
    {
        mi_OnStrikeIndex = 1 - mi_OnStrikeIndex;
        if (GetOnStrikeBatsmanStats() is { batStatus: BattingStatus.kOnNonStrikerEnd } striker)
        {
            striker.SetStatus(BattingStatus.kOnStrikerEnd);
        }
        if (GetNonStrikeBatsmanStats() is { batStatus: BattingStatus.kOnStrikerEnd } nonStriker)
        {
            nonStriker.SetStatus(BattingStatus.kOnNonStrikerEnd);
        }
        m_BatsmanOnStrikeHandType = GetOnStrikeBatsmanStats().battingHand;
    }

    public void setFieldingForbatsman(int fieldingMode, int fieldingType)
    {
        GetOnStrikeBatsmanStats().FiedlingMode = fieldingMode;
        GetOnStrikeBatsmanStats().FieldingType = fieldingType;
    }
}
