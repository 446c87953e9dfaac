using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

public partial class BatsmanController
{
    /// <summary>Distance from the centre of the bat to the centre of a ball on its face, in metres.</summary>
    private const float BallOnBlade = 0.07f;

    /// <summary>No front-foot shot reaches a ball that passes the striker higher than this, in metres.</summary>
    private const float HighForFrontFoot = 1.55f;

    /// <summary>Some back-foot shots pass over a ball lower than this, in metres.</summary>
    private const float LowForBackFoot = 0.8f;

    // The striker's longest reach on each side, in metres.
    private const float OffReach = 1.65f;
    private const float LegReach = 0.85f;

    /// <summary>Metres behind the stumps from which the ball can hit neither them nor the bat.</summary>
    private const float BeyondStumps = 0.2f;

    /// <summary>The player's input for the last shot, regardless of which shot was actually played.</summary>
    private (JoyStickDirection Way, ProShotType Footwork) asked;

    /// <summary>True if the ball will pass the striker so wide or so high that hardly any shot reaches it.</summary>
    internal bool IsOutOfReach => MetresToLeg is < -OffReach or > LegReach || Ball.mf_BallPredictedPositionInAIGrid.Y > HighForFrontFoot;

    /// <summary>How far to the leg side of the striker the ball will pass; negative on the off side.</summary>
    private float MetresToLeg =>
        (Ball.mf_BallPredictedPositionInAIGrid.X - OnStrikeBatsmanPosition.X) * (m_BatsmanOnStrikeHandType == BatsmanHand.kLeftHand ? -1 : 1);

    /// <summary>Explains why the player's shot missed, timing aside. Empty while the ball could still hit the bat.</summary>
    public string WhyMissed()
    {
        // A late shot can still meet the ball behind the striker, so it has only passed him once it is beyond the stumps.
        var hasStruck = Ball.mb_HitPad || Ball.mb_HitBody || Ball.mb_HitStumps;
        var isPast = hasStruck || Ball.Transform.Position.Z > GamePlayController.Instance.m_StumpAtBatsman.Transform.Position.Z + BeyondStumps;
        if (!IsPlayerBatting || !mb_IsUserShotPlayed || Ball.mb_HitBat || !isPast)
        {
            return "";
        }
        // A ball that hit him or his wicket was neither out of reach nor one to leave.
        var (fault, noShot) = hasStruck ? ("WRONG LINE", "BEATEN BY THE DELIVERY") : ("OUT OF REACH", "OUT OF REACH: LEAVE IT");
        var place = Ball.mf_BallPredictedPositionInAIGrid;
        var isLeftHanded = m_BatsmanOnStrikeHandType == BatsmanHand.kLeftHand;
        var isAimedToLeg = asked.Way is JoyStickDirection.Right or JoyStickDirection.RightUp or JoyStickDirection.RightDown;
        var isAimedToOff = asked.Way is JoyStickDirection.Left or JoyStickDirection.LeftUp or JoyStickDirection.LeftDown;
        var legSide = isLeftHanded == IsAxisInverted ? "RIGHT" : "LEFT";
        var offSide = isLeftHanded == IsAxisInverted ? "LEFT" : "RIGHT";
        return (MetresToLeg, place.Y, asked.Footwork) switch
        {
            (< -OffReach or > LegReach, _, _) => noShot,
            (_, > HighForFrontFoot, ProShotType.Frontfoot) => "TOO HIGH FOR THE FRONT FOOT: PLAY BACK",
            // Only a pull can reach it.
            (_, > HighForFrontFoot, _) => isAimedToLeg ? noShot : "TOO HIGH FOR THAT SHOT: AIM " + legSide,
            (> 0, _, _) when !isAimedToLeg => fault + ": AIM " + legSide,
            (< 0, _, _) when !isAimedToOff => fault + ": AIM " + offSide,
            (_, < LowForBackFoot, ProShotType.Backfoot) => "TOO LOW FOR THE BACK FOOT: PLAY FORWARD",
            _ => noShot,
        };
    }

    /// <summary>The z at which the striker's bat would meet the ball if this shot started now.</summary>
    public float ContactZ(AnimationIndex shot)
    {
        var animator = GetAnimatorController(true);
        return OnStrikeBatsmanRig.Transform.Point(BattingTracks.Contact(animator, StateOf(animator, shot))).Z;
    }

    /// <summary>Adjusts the shot's contact point to where the batsman expects the ball.</summary>
    /// <param name="ball">The ball's position when it reaches <see cref="ContactZ"/>.</param>
    /// <param name="beside">The bat's offset from the ball.</param>
    public void ReachFor(AnimationIndex shot, Vector3 ball, Vector3 beside)
    {
        var animator = GetAnimatorController(true);
        BattingTracks.Reach(animator, StateOf(animator, shot), OnStrikeBatsmanRig.Transform.InversePoint(ball), OnStrikeBatsmanRig.Transform.InversePoint(ball + beside));
    }

    private static AnimationState StateOf(Animator animator, AnimationIndex shot) =>
        animator.Controller.Find(animator.Controller.Triggers[TriggerOf(shot)])!;

    /// <summary>Where the striker's blade meets a ball moving between two points: on its path, or as close as he can reach.</summary>
    public Vector3 MeetBlade(Vector3 from, Vector3 to)
    {
        var tip = (IsStrikerRightHanded ? batTipLeft : batTipRight)[mi_OnStrikeIndex];
        var middle = tip.Parent!.Position;
        var (point, onBlade) = (from, middle);
        // Alternating projections converge on the closest pair of points.
        for (var i = 0; i < 4; i++)
        {
            point = MathUtilities.ProjectPointOnLineSegment(from, to, onBlade);
            onBlade = MathUtilities.ProjectPointOnLineSegment((2 * middle) - tip.Position, tip.Position, point);
        }
        var beside = point - onBlade;
        return onBlade + (beside * (BallOnBlade / MathF.Max(beside.Length(), BallOnBlade)));
    }

    /// <summary>Sets the width of the striker's bat collider from his technique, kit, confidence and the difficulty level.</summary>
    /// <param name="isExactSize">True to make the replay bat's collider match its visible size.</param>
    public void SetBatsmanPlayingDifficulty(bool isBasedOnShot, bool isExactSize)
    {
        const float range = kDifficultyBatColliderMaxXBound - kDifficultyBatColliderMinXBound;
        var width = kDifficultyBatColliderMaxXBound;
        if (IsPlayerBatting)
        {
            var technique = Math.Clamp(GetOnStrikeBatsmanStats().battingTechnique / 100, 0, 1);
            var store = StoreTransactionHandler.Instance;
            width = (kDifficultyBatColliderMinXBound + (range * technique))
                * store.GetIAPItemAttribute(IAPType.Bats, IAPAttributes.BatCollision)
                * store.GetIAPItemAttribute(IAPType.Gloves, IAPAttributes.BatCollision);
            if (!IsNets)
            {
                width *= CurrentDifficulty().CollisionScaleReduction * (IsHelmetView ? Defines.kHelmetCamEaseInDifficulty : 1);
            }
            if (isBasedOnShot && IsTestMatch)
            {
                width *= NervousReach();
            }
        }
        var scale = m_BatsmanCollisionBoxDefault with { X = width };
        BatColliderRoot.Transform.LocalScale = scale;
        if (isExactSize)
        {
            BatColliderRoot_Replay.Transform.LocalScale = scale;
        }
    }

    /// <summary>Narrows the bat's collider early in a Test innings, most of all for attacking shots.</summary>
    private float NervousReach() => (m_CurrentShotType, getBatsmanConfidence(mi_OnStrikeIndex)) switch
    {
        (ShotType.Loft, < 25) => 0.75f,
        (ShotType.Loft, < 50) => 0.85f,
        (ShotType.Loft, < 75) => 0.9f,
        (ShotType.Stroke, < 25) => 0.85f,
        (ShotType.Stroke, < 50) => 0.9f,
        (ShotType.Stroke, < 75) => 0.95f,
        (ShotType.Defensive, < 25) => 0.95f,
        _ => 1,
    };
}
