namespace Sulvaret.Game;

/// <summary>
/// Everything known about one ball, played or skipped. The caller fills in what happened, and the <see cref="Scorer"/> adds its effect on
/// the score.
/// </summary>
public sealed record ScoredBall
{
    /// <summary>The value of the boundary, or the number of runs attempted; the last may not have been completed.</summary>
    public int RunsTaken { get; init; }

    public BowlerController.BowlerExtraRunEvent Extra { get; init; }

    public bool HitsBat { get; init; }

    /// <summary>True if the ball went past everything. Ignored if it hit the bat.</summary>
    public bool IsBye { get; init; }

    public bool IsLegBye { get; init; }

    public bool IsDeadBall { get; init; }

    public bool IsBoundary { get; init; }

    public bool IsWicket { get; init; }

    /// <summary>The type of dismissal. Ignored unless there was a wicket.</summary>
    public BatsmanController.BattingStatus Dismissal { get; init; } = BatsmanController.BattingStatus.kNone;

    public int DismissedID { get; init; }

    /// <summary>The ID of the player who took the catch or made the stumping.</summary>
    public int TakerID { get; init; }

    /// <summary>True if the batsmen had crossed when the wicket fell.</summary>
    public bool HasCrossed { get; init; }

    /// <summary>True if the ball was simulated, so it has no delivery or shot.</summary>
    public bool IsSkipped { get; init; }

    public BowlerController.BowlingDeliveryType Delivery { get; init; }

    /// <summary>The ball's actual speed in km/h.</summary>
    public float Speed { get; init; }

    public Vector3 PitchPoint { get; init; }

    public BatsmanAnimationData.AnimationIndex Shot { get; init; }

    /// <summary>Where the ball passed the striker, or would have: metres to the leg side of middle stump, and height.</summary>
    public Vector2 AtStriker { get; init; }

    public bool HitsPad { get; init; }

    public bool HitsBody { get; init; }

    /// <summary>True for an appeal that the umpire could get wrong: lbw or a thin edge.</summary>
    public bool IsAppeal { get; init; }

    /// <summary>True if the umpire's decision was reviewed.</summary>
    public bool IsReviewed { get; init; }

    /// <summary>True if the review was successful.</summary>
    public bool IsReviewWon { get; init; }

    /// <summary>Null if the bat missed.</summary>
    public Ball.BatCollisionType? Contact { get; init; }

    /// <summary>Where and how fast the ball left the bat.</summary>
    public Vector3 HitFrom { get; init; }

    public Vector3 HitVelocity { get; init; }

    /// <summary>Where the ball was fielded.</summary>
    public Vector3 FieldedAt { get; init; }

    /// <summary>The first fielder to get the ball; empty if it reached the boundary or the stumps.</summary>
    public string Fielder { get; init; } = "";

    /// <summary>The distance of a six in metres; otherwise 0.</summary>
    public float SixDistance { get; init; }

    // The scorer fills in this and the following properties.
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

    /// <summary>The striker's runs and balls faced after this ball.</summary>
    public int StrikerRuns { get; internal init; }

    public int StrikerBalls { get; internal init; }

    public int Extras { get; internal init; }

    /// <summary>The innings total after this ball.</summary>
    public int TotalRuns { get; internal init; }

    public int TotalWickets { get; internal init; }

    /// <summary>True for the sixth legal ball of an over.</summary>
    public bool EndsOver { get; internal init; }

    public bool IsNoBall => Extra == BowlerController.BowlerExtraRunEvent.kNoBall;

    public bool IsWide => Extra == BowlerController.BowlerExtraRunEvent.kWideBall;

    /// <summary>True if the ball must be bowled again.</summary>
    public bool IsExtraBall => IsNoBall || IsWide;

    /// <summary>True if the ball counts towards the over.</summary>
    public bool IsLegal => !IsExtraBall && !IsDeadBall;

    public bool IsRunOut => IsWicket && Dismissal == BatsmanController.BattingStatus.kRunOut;

    /// <summary>True if this ball took the striker to the given score.</summary>
    public bool Completes(int runs) => StrikerRuns >= runs && StrikerRuns - Runs < runs;

    /// <summary>The runs that count. A run-out cancels the last run; any other wicket cancels them all.</summary>
    public int RunsCompleted => IsRunOut ? Math.Max(0, RunsTaken - 1) : IsWicket ? 0 : RunsTaken;
}
