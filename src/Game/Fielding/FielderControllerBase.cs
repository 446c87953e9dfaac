using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>Everyone who can take the ball in the field: the nine outfielders, the wicket-keeper and the bowler.</summary>
public abstract partial class FielderControllerBase : Component
{
    /// <summary>The place where the actor meets the ball, metres.</summary>
    public Vector3 m_IntersectionPoint;

    public float mf_CurrentRunningSpeed;

    public FielderState m_FielderState;

    public bool mb_IsFielderRunning;

    /// <summary>The hand that takes the ball.</summary>
    public HandType m_HandType;

    /// <summary>The ball is met before it bounces.</summary>
    public bool mb_IsCatch;

    /// <summary>The ball is in this actor's hand this delivery.</summary>
    public bool mb_BallCaught;

    /// <summary>The chosen take plays with left and right swapped.</summary>
    public bool isAnimMirrored;

    public Animator m_AnimatorController = null!;

    public FieldingManager.IntersectionInfo? IntersectionData;

    public enum HandType
    {
        kNone = -1,
        kBoth,
        kLeft,
        kRight,
    }

    public enum FielderState
    {
        ReachIntersectionEarlyWithNormalSpeed,
        ReachIntersectionOnTimeWithSlowSpeed,
        ReachIntersectionOnTime,
        ReachIntersectionAtBoundary,
        StopFollowingIntersection,
    }

    /// <summary>The ball has been moved into this actor's hands.</summary>
    public abstract void catchTheBall();
}
