namespace Sulvaret.Game;

/// <summary>
/// What was recorded of a ball that was appealed for. It is complete before the review is offered and decides it; pictures
/// only show it, so the same ball always gets the same answer.
/// </summary>
public sealed partial class ReviewEvidence
{
    /// <summary>An appeal for leg before; otherwise for a catch behind.</summary>
    public bool IsLegBefore { get; init; }

    public bool HasEdge { get; init; }
    /// <summary>Where the ball touched or passed nearest to the bat, in the bat's own space.</summary>
    public Vector3 BatPoint { get; init; }

    /// <summary>When the ball left the hand, by the count of physics steps.</summary>
    public double ReleasedAt { get; init; }

    /// <summary>When the ball touched or passed nearest to the bat, by the same count.</summary>
    public double BesideBatAt { get; init; }

    /// <summary>The ball's way in world metres from the hand to the stumps' plane, as it would have gone on without the pad.</summary>
    public Vector3[] Path { get; init; } = [];
    /// <summary>Index in the path; negative for a full toss.</summary>
    public int PitchedAt { get; init; } = -1;
    /// <summary>Index in the path where the ball met the pad; negative without a pad.</summary>
    public int PadAt { get; init; } = -1;

    public TrackingCall Pitching { get; init; }
    public TrackingCall Impact { get; init; }
    public TrackingCall Wickets { get; init; }

    /// <summary>Metres by which he is out, whatever the bat did to a ball on the pad; below 0 by how much he is not. Sides that only saw it once are wrong about it.</summary>
    internal float Margin { get; init; }
}
