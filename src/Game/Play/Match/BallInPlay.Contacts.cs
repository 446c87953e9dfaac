namespace Sulvaret.Game;

/// <summary>What the ball touched, and the umpire's decisions.</summary>
public sealed partial class BallInPlay
{
    public bool HitsBat { get; set; }

    public Ball.BatCollisionType Contact { get; set; }

    /// <summary>True for an edge so fine that it may not have touched the bat at all.</summary>
    public bool IsThinEdge { get; set; }

    public bool HitsBody { get; set; }

    public bool HitsPad { get; set; }

    public bool HitsStumps { get; set; }

    public bool HitsGround { get; set; }

    /// <summary>True if the ball hit a close fielder and was stopped.</summary>
    public bool HitsFielder { get; set; }

    public bool HitsBoards { get; set; }

    /// <summary>True once the ball has passed the striker's stumps untouched.</summary>
    public bool HasPassedStumps { get; set; }

    /// <summary>True if the ball passed just over the striker's stumps.</summary>
    public bool IsCloseToStumps { get; set; }

    public bool IsAboveShoulder { get; set; }

    public bool IsOverHead { get; set; }

    /// <summary>True if the striker ducked under the ball.</summary>
    public bool HasDucked { get; set; }

    /// <summary>The ball's position on the step before it hit a pad.</summary>
    public Vector3 BeforePad { get; set; }

    public bool IsLegBeforeAppeal { get; set; }

    public bool IsGivenLegBefore { get; set; }

    public bool IsEdgeAppeal { get; set; }

    public bool IsGivenCaughtBehind { get; set; }

    /// <summary>The distance of a six off the bat, in metres; otherwise 0.</summary>
    public float SixDistance { get; set; }
}
