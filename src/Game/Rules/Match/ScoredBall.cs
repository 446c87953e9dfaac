namespace Sulvaret.Game;

/// <summary>
/// One ball, played or skipped, with all that is known of it. Who saw it tells what happened; the <see cref="Scorer"/>
/// adds what it changed. Everybody who wants to know of a ball reads it here.
/// </summary>
public sealed record ScoredBall
{
    /// <summary>The boundary's runs, or those begun between the wickets: the last one may not have been completed.</summary>
    public int RunsTaken { get; init; }

    public BowlerController.BowlerExtraRunEvent Extra { get; init; }

    public bool HitsBat { get; init; }

    /// <summary>It passed everything; off the bat it means nothing.</summary>
    public bool IsBye { get; init; }

    public bool IsLegBye { get; init; }

    public bool IsDeadBall { get; init; }

    public bool IsBoundary { get; init; }

    public bool IsWicket { get; init; }

    /// <summary>How somebody got out; means nothing without a wicket.</summary>
    public BatsmanController.BattingStatus Dismissal { get; init; } = BatsmanController.BattingStatus.kNone;

    public int DismissedID { get; init; }

    /// <summary>Who caught or stumped him.</summary>
    public int TakerID { get; init; }

    /// <summary>The batsmen had passed each other in the run that the wicket ended.</summary>
    public bool HasCrossed { get; init; }

    /// <summary>Nobody played it: an estimate stands for it, and it has neither delivery nor shot.</summary>
    public bool IsSkipped { get; init; }

    public BowlerController.BowlingDeliveryType Delivery { get; init; }

    /// <summary>Kilometres per hour of the flight.</summary>
    public float Speed { get; init; }

    public Vector3 PitchPoint { get; init; }

    public BatsmanAnimationData.AnimationIndex Shot { get; init; }

    /// <summary>Metres towards leg from the middle stump, and up, where it passed the striker or would have.</summary>
    public Vector2 AtStriker { get; init; }

    public bool HitsPad { get; init; }

    public bool HitsBody { get; init; }

    /// <summary>The umpire was asked and may err: leg before, or caught off the thinnest of edges.</summary>
    public bool IsAppeal { get; init; }

    /// <summary>Who doubted the umpire asked for a review.</summary>
    public bool IsReviewed { get; init; }

    /// <summary>The review gave the side that asked right.</summary>
    public bool IsReviewWon { get; init; }

    /// <summary>None when the bat missed.</summary>
    public Ball.BatCollisionType? Contact { get; init; }

    /// <summary>Where and how fast the ball left the bat.</summary>
    public Vector3 HitFrom { get; init; }

    public Vector3 HitVelocity { get; init; }

    /// <summary>Where the field met it.</summary>
    public Vector3 FieldedAt { get; init; }

    /// <summary>Who first had the ball; nobody, if it reached the boundary or the stumps.</summary>
    public string Fielder { get; init; } = "";

    /// <summary>Metres to where a six came down; 0 for all else.</summary>
    public float SixDistance { get; init; }

    // From here on the scorer's part.
    public int Innings { get; internal init; }

    /// <summary>Legal balls of the innings before this one.</summary>
    public int Ball { get; internal init; }

    public string Bowler { get; internal init; } = "";

    public int BowlerID { get; internal init; }

    public BowlerController.BowlerType BowlerType { get; internal init; }

    public string Striker { get; internal init; } = "";

    public int StrikerID { get; internal init; }

    /// <summary>Off the bat.</summary>
    public int Runs { get; internal init; }

    /// <summary>What the striker has made after this ball, and in how many.</summary>
    public int StrikerRuns { get; internal init; }

    public int StrikerBalls { get; internal init; }

    public int Extras { get; internal init; }

    /// <summary>The innings after this ball.</summary>
    public int TotalRuns { get; internal init; }

    public int TotalWickets { get; internal init; }

    /// <summary>It was the sixth legal ball of its over.</summary>
    public bool EndsOver { get; internal init; }

    public bool IsNoBall => Extra == BowlerController.BowlerExtraRunEvent.kNoBall;

    public bool IsWide => Extra == BowlerController.BowlerExtraRunEvent.kWideBall;

    /// <summary>It has to be bowled again.</summary>
    public bool IsExtraBall => IsNoBall || IsWide;

    /// <summary>It counts for the over.</summary>
    public bool IsLegal => !IsExtraBall && !IsDeadBall;

    public bool IsRunOut => IsWicket && Dismissal == BatsmanController.BattingStatus.kRunOut;

    /// <summary>The striker has made his fifty, or as many as are asked for, with this ball.</summary>
    public bool Completes(int runs) => StrikerRuns >= runs && StrikerRuns - Runs < runs;

    /// <summary>The runs that count: a run-out ends one that does not, any other wicket all of them.</summary>
    public int RunsCompleted => IsRunOut ? Math.Max(0, RunsTaken - 1) : IsWicket ? 0 : RunsTaken;
}
