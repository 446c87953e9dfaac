namespace Sulvaret.Game;

/// <summary>What the ball touched, and what the umpire thinks of it.</summary>
public sealed partial class BallInPlay
{
    public bool HitsBat { get; set; }

    public Ball.BatCollisionType Contact { get; set; }

    /// <summary>So fine that nobody can be sure; perhaps it did not touch the bat at all.</summary>
    public bool IsThinEdge { get; set; }

    public bool HitsBody { get; set; }

    public bool HitsPad { get; set; }

    public bool HitsStumps { get; set; }

    public bool HitsGround { get; set; }

    /// <summary>It struck a man close to the bat, which ends it.</summary>
    public bool HitsFielder { get; set; }

    public bool HitsBoards { get; set; }

    /// <summary>It has passed the striker's stumps untouched.</summary>
    public bool HasPassedStumps { get; set; }

    /// <summary>It passed close over the striker's stumps.</summary>
    public bool IsCloseToStumps { get; set; }

    public bool IsAboveShoulder { get; set; }

    public bool IsOverHead { get; set; }

    /// <summary>The striker has ducked under it.</summary>
    public bool HasDucked { get; set; }

    /// <summary>Where the ball was in the last step before it met a pad.</summary>
    public Vector3 BeforePad { get; set; }

    public bool IsLegBeforeAppeal { get; set; }

    public bool IsGivenLegBefore { get; set; }

    public bool IsEdgeAppeal { get; set; }

    public bool IsGivenCaughtBehind { get; set; }

    /// <summary>Metres to where it came down as a six off the bat; else 0.</summary>
    public float SixDistance { get; set; }
}
