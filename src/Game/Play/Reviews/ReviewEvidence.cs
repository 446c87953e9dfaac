namespace Sulvaret.Game;

/// <summary>
/// The recorded facts of a ball that was appealed for. They are complete before the review is offered and decide it; the views
/// only illustrate them, so the same ball always gets the same answer.
/// </summary>
public sealed partial class ReviewEvidence
{
    /// <summary>True for an lbw appeal; false for a catch behind.</summary>
    public bool IsLegBefore { get; init; }

    public bool HasEdge { get; init; }
    /// <summary>Where the ball touched or passed closest to the bat, in the bat's local space.</summary>
    public Vector3 BatPoint { get; init; }

    /// <summary>The physics step number at which the ball was released.</summary>
    public double ReleasedAt { get; init; }

    /// <summary>The physics step number at which the ball touched or passed closest to the bat.</summary>
    public double BesideBatAt { get; init; }

    /// <summary>The ball's path in world space from the hand to the plane of the stumps, continued as if there had been no pad.</summary>
    public Vector3[] Path { get; init; } = [];
    /// <summary>Index of the bounce in the path; negative for a full toss.</summary>
    public int PitchedAt { get; init; } = -1;
    /// <summary>Index in the path where the ball hit the pad; negative if it didn't.</summary>
    public int PadAt { get; init; } = -1;

    public TrackingCall Pitching { get; init; }
    public TrackingCall Impact { get; init; }
    public TrackingCall Wickets { get; init; }

    /// <summary>
    /// The margin in metres, positive if out and negative if not; for lbw it ignores any edge. The umpire and the sides each see
    /// it with some error.
    /// </summary>
    internal float Margin { get; init; }
}
