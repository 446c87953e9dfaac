namespace Sulvaret.Game;

/// <summary>One delivery after it was scored: what was bowled, what was played, and what it changed.</summary>
public sealed record ScoredBall
{
    public int Innings { get; private init; }

    /// <summary>Legal balls of the innings before this one.</summary>
    public int Ball { get; private init; }

    public string Bowler { get; private init; } = "";

    public string Striker { get; private init; } = "";

    public BowlerController.BowlerType BowlerType { get; private init; }

    public BowlerController.BowlingDeliveryType Delivery { get; private init; }

    /// <summary>Kilometres per hour of the flight.</summary>
    public float Speed { get; private init; }

    public Vector3 PitchPoint { get; private init; }

    public BatsmanAnimationData.AnimationIndex Shot { get; private init; }

    /// <summary>None when the bat missed.</summary>
    public Ball.BatCollisionType? Contact { get; private init; }

    public string Fielder { get; private init; } = "";

    public BatsmanController.BattingStatus Dismissal { get; private init; }

    public BowlerController.BowlerExtraRunEvent Extra { get; private init; }

    /// <summary>Off the bat.</summary>
    public int Runs { get; private init; }

    public int Extras { get; private init; }

    public bool IsWicket { get; private init; }

    /// <summary>The innings after this ball.</summary>
    public int TotalRuns { get; private init; }

    public int TotalWickets { get; private init; }

    internal static ScoredBall Begin(
        GamePlayController match, BatsmanController.BattingStatus dismissal, BowlerController.BowlerExtraRunEvent extra)
    {
        var innings = match.m_MatchInfo.CurrentInnings;
        var record = ReplayManager.Instance.replayData;
        return new ScoredBall
        {
            Innings = match.m_MatchInfo.currentInningsIndex,
            Ball = innings.TeamBallsFaced,
            Bowler = match.m_BowlerController.m_BowlerStats.name,
            Striker = match.m_BatsmanController.GetOnStrikeBatsmanStats().name,
            BowlerType = match.m_BowlerController.m_BowlerStats.type,
            Delivery = record.currentDeliveryType,
            Speed = match.m_BallController.mf_SpeedInBowlingView,
            PitchPoint = record.bouncePoint,
            Shot = record.shotIndex,
            Contact = match.m_BallController.mb_HitBat ? record.collisionType : null,
            Fielder = FielderOf(record),
            Dismissal = dismissal,
            Extra = extra,
            // Until the ball is scored these hold the innings before it.
            TotalRuns = innings.TotalRuns,
            TotalWickets = innings.TeamWickets,
            Extras = innings.Extras,
        };
    }

    internal ScoredBall End(GamePlayController match)
    {
        var innings = match.m_MatchInfo.inningsData[Innings];
        var extras = innings.Extras - Extras;
        return this with
        {
            Extras = extras,
            Runs = innings.TotalRuns - TotalRuns - extras,
            IsWicket = innings.TeamWickets > TotalWickets,
            TotalRuns = innings.TotalRuns,
            TotalWickets = innings.TeamWickets,
        };
    }

    private static string FielderOf(ReplayData record) =>
        record.hasKeeperCaughtBall ? "keeper"
        : record.bowlerFieldingData is { isActivated: true } ? "bowler"
        : record.fieldingData.Find(fielder => fielder.isActivated)?.type.ToString() ?? "";
}
