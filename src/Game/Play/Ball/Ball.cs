using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>
/// The match ball, from the bowler's hand until it is dead: its flight, its collisions and their outcomes, and its path through
/// the field and back.
/// </summary>
/// <remarks>Deliveries travel along +z towards the striker, whose stumps are at z = 10. Multiply km/h by 0.2778 for m/s.</remarks>
public sealed partial class Ball : Component, IFixedTickable
{
    public const float kRangeBallLineStraight = 0.25f;
    public const float kRangeBallLineLegSide = 0.6f;
    public const float kRangeBallLineOffSide = -0.6f;
    public const float kRangeBallLineExtremeLegSide = 1.7f;
    public const float kRangeBallLineExtremeOffSide = -1.7f;
    public const float kRangeBallHeightUptoPad = 0.75f;
    public const float kRangeBallHeightUptoWaist = 1.25f;
    public const float kRangeBallHeightUptoChest = 1.5f;
    public const float kRangeBallHeightUptoHead = 1.8f;
    public const float kRangeBetweenFullerAndGood = 8;
    public const float kRangeBetweenGoodAndShort = 5;
    public const float kRangeUptoShort = 3;
    public const float kNetsCollisionDampingFactor = 0.9f;
    public const float kBounceFactorFV = 0.45f;
    public const float kAppealMaxDistance = 0.7f;
    public const float kLegStumpMaxAppealDistance = 0.26f;
    public const float kStumpAppealHeight = 0.85f;
    public const float kStumpMaxY = 0.785f;
    public const float kStumpMaxX = 0.1767f;
    public const float kPerfectShotRange = 0.6f;
    public const float kBallForceDampingFactor = 1;
    public const float kBallRadius = 0.05f;
    public const float kBallRadiusForBoundary = 0.158f;
    public const string kPersistentFileNamePrefix = "BallParams_";

    internal const float ColliderRadius = 0.055f;

    private const string Tag = "Ball";

    public Body m_RigidBody = null!;
    public SphereCollider m_Collider = null!;

    /// <summary>The boundary boards' collider, moved to where the ball will reach them.</summary>
    public SceneObject? boundaryHoardingCollider;

    /// <summary>Carries a fielder's throw; the ball follows it.</summary>
    public SceneObject m_BallForFielderThrow = null!;

    public Vector3 m_TorqueAfterBounce;
    public float mf_AirDragFactor = 1;
    public Vector3 m_AirDrag;
    public Vector3 m_InitialAngularVelocity;

    // The flight.
    public bool mb_IsBallReleased;
    public CurrentBallState m_CurrentBallState;
    public float mf_ElapsedTime;
    public Vector3 m_LastPosition;

    /// <summary>True when the pre-bounce flight no longer moves the ball.</summary>
    public bool mb_StopUpdatingBV;

    /// <summary>True when field physics no longer moves the ball.</summary>
    public bool mb_StopUpdatingFV;

    // Predicted at the release.
    public float mf_TotalTimeToReachBatsman;

    /// <summary>Where the ball passes the striker.</summary>
    public Vector3 mf_BallPredictedPositionInAIGrid;
    public Vector3 m_PredictedPositionAtStumps;
    public BallLengthCategory m_BallLengthCategory;
    public BallHeightAtBatsman m_BallHeightAtBatsman;

    // Off the bat and through the field.
    public Vector3 m_VelocityFV;
    public Vector3 m_PositionFV;
    public Vector3 m_FielderIntersectionPoint;
    public Vector3 m_InitialPosForFielder;
    public Vector3 m_CurrentBallPos;

    public Vector3 m_BallFVTranslatedPosition;
    public float mf_TimetoReachFielder;
    public float pitchBouncePointX => m_PitchPointPosition.X;
    public Vector3 m_RandomRotationInFV;

    /// <summary>Degrees per physics step.</summary>
    public float mf_AngularVelocityinFV = 20;

    /// <summary>Extra lift for the next bounce in the field; it decreases with each bounce.</summary>
    public float mf_VerticalVel = 2;
    public ThrowType m_ThrowType;

    protected override void OnCreated()
    {
        m_RigidBody = Object.RequireComponent<Body>();
        m_Collider = Object.RequireComponent<SphereCollider>();
        m_Renderer = GetComponent<MeshRenderer>();
        m_BallForFielderThrow = new SceneObject("BallForFielderThrow");
    }

    protected override void OnStarted()
    {
        m_TimingMeter = Match.m_ControlPanel?.FindChild("TimingMeter")?.GetComponentBelow<Slider>()
            ?? new SceneObject("TimingMeter", Object).AddComponent<Slider>();
        if (GetComponent<BallModel>() is { } model)
        {
            model.Cover = CoverColor();
        }
        Initialize();
    }

    /// <summary>White in limited-overs matches; in a Test, red by day and pink under lights.</summary>
    internal static readonly IReadOnlyList<Color> Covers = [new(0.93f, 0.92f, 0.88f), new(0.55f, 0.04f, 0.05f), new(0.93f, 0.25f, 0.42f)];

    private static Color CoverColor() =>
        Covers[!IsTestMatch ? 0 : Session.matchSettings.stadiumMode == (int)GameManager.StadiumMode.Morning ? 1 : 2];

    public bool isEnabled => Enabled;
}
