using AnimationIndex = Sulvaret.Game.BatsmanAnimationData.AnimationIndex;

namespace Sulvaret.Game;

// Per-delivery state under its established names. The values are stored in BallInPlay.
public partial class Ball
{
    private BallInPlay Facts => Match.BallInPlay;

    public bool mb_HitBat
    {
        get => Facts.HitsBat;
        set => Facts.HitsBat = value;
    }

    public bool mb_HitBody
    {
        get => Facts.HitsBody;
        set => Facts.HitsBody = value;
    }

    public bool mb_HitPad
    {
        get => Facts.HitsPad;
        set => Facts.HitsPad = value;
    }

    public bool mb_HitStumps
    {
        get => Facts.HitsStumps;
        set => Facts.HitsStumps = value;
    }

    public bool mb_HitGround
    {
        get => Facts.HitsGround;
        set => Facts.HitsGround = value;
    }

    public bool isHitFielder
    {
        get => Facts.HitsFielder;
        set => Facts.HitsFielder = value;
    }

    public bool mb_IsGoneThroughStumps
    {
        get => Facts.HasPassedStumps;
        set => Facts.HasPassedStumps = value;
    }

    public bool mb_IsBouncedBall
    {
        get => Facts.IsAboveShoulder;
        set => Facts.IsAboveShoulder = value;
    }

    public bool mb_IsBouncedBallAndWide
    {
        get => Facts.IsOverHead;
        set => Facts.IsOverHead = value;
    }

    public bool mb_HasHitBoundaryHoarding
    {
        get => Facts.HitsBoards;
        set => Facts.HitsBoards = value;
    }

    public bool mb_IsThinEdge
    {
        get => Facts.IsThinEdge;
        set => Facts.IsThinEdge = value;
    }

    public BatCollisionType m_BatCollisionType
    {
        get => Facts.Contact;
        set => Facts.Contact = value;
    }

    public AnimationIndex m_CurrentShotIndex
    {
        get => Facts.Shot;
        set => Facts.Shot = value;
    }

    public bool mb_IsLBWAppeal
    {
        get => Facts.IsLegBeforeAppeal;
        set => Facts.IsLegBeforeAppeal = value;
    }

    public bool mb_LBWOutOriginalDecision
    {
        get => Facts.IsGivenLegBefore;
        set => Facts.IsGivenLegBefore = value;
    }

    public bool mb_IsEdgeOutAppeal
    {
        get => Facts.IsEdgeAppeal;
        set => Facts.IsEdgeAppeal = value;
    }

    public bool mb_IsEdgeOutOriginalDecision
    {
        get => Facts.IsGivenCaughtBehind;
        set => Facts.IsGivenCaughtBehind = value;
    }

    public bool mb_BouncedBallChecked
    {
        get => Facts.HasDucked;
        set => Facts.HasDucked = value;
    }

    public Vector3 m_PadHitPoint
    {
        get => Facts.BeforePad;
        set => Facts.BeforePad = value;
    }

    public float force
    {
        get => Facts.Force;
        set => Facts.Force = value;
    }

    public float projectionX
    {
        get => Facts.Loft;
        set => Facts.Loft = value;
    }

    public float projectionY
    {
        get => Facts.ProjectionY;
        set => Facts.ProjectionY = value;
    }

    public float m_ShotAngleY
    {
        get => Facts.Heading;
        set => Facts.Heading = value;
    }

    public Vector3 m_FirstBouncePosition
    {
        get => Facts.FirstBounce;
        set => Facts.FirstBounce = value;
    }

    public Vector3 m_BoundaryColliderPosition
    {
        get => Facts.BoardsPoint;
        set => Facts.BoardsPoint = value;
    }

    public BallLineCategory m_BallLineCategory
    {
        get => Facts.Line;
        set => Facts.Line = value;
    }

    public float mf_TimingMeterMinValue
    {
        get => Facts.LatestTiming;
        set => Facts.LatestTiming = value;
    }

    public float mf_TimingMeterMaxValue
    {
        get => Facts.EarliestTiming;
        set => Facts.EarliestTiming = value;
    }

    public float mf_ShotTriggerTime
    {
        get => Facts.Timing;
        set => Facts.Timing = value;
    }
}
