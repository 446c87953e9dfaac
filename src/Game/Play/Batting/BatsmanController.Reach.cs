using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

public partial class BatsmanController
{
    /// <summary>From the middle of the bat to that of a ball on its face, metres.</summary>
    private const float BallOnBlade = 0.07f;

    /// <summary>Metres above the ground at the striker, from which a ball is played off the back foot.</summary>
    private const float HighForFrontFoot = 0.8f;

    /// <summary>What was wrong with a person's stroke, however well timed, that the ball has passed; nothing while it may still meet the bat.</summary>
    public string WhyMissed()
    {
        var isPast = Ball.mb_HitPad || Ball.Transform.Position.Z > OnStrikeBatsmanPosition.Z;
        if (!IsPlayerBatting || !mb_IsUserShotPlayed || Ball.mb_HitBat || !isPast)
        {
            return "";
        }
        return m_CurrentProShotType == ProShotType.Frontfoot && Ball.mf_BallPredictedPositionInAIGrid.Y > HighForFrontFoot
            ? "TOO HIGH FOR THE FRONT FOOT: PLAY BACK"
            : "OUT OF REACH: AIM TO THE SIDE WHERE IT COMES";
    }

    /// <summary>How far down the pitch the striker's bat would meet the ball with a shot that begins now.</summary>
    public float ContactZ(AnimationIndex shot)
    {
        var animator = GetAnimatorController(true);
        return OnStrikeBatsmanRig.Transform.Point(BattingTracks.Contact(animator, StateOf(animator, shot))).Z;
    }

    /// <summary>Moves the contact of the shot that begins to where the batsman sees the ball come.</summary>
    /// <param name="ball">Its place as far down the pitch as <see cref="ContactZ"/> says.</param>
    /// <param name="beside">How far from the ball he swings his bat.</param>
    public void ReachFor(AnimationIndex shot, Vector3 ball, Vector3 beside)
    {
        var animator = GetAnimatorController(true);
        BattingTracks.Reach(animator, StateOf(animator, shot), OnStrikeBatsmanRig.Transform.InversePoint(ball), OnStrikeBatsmanRig.Transform.InversePoint(ball + beside));
    }

    private static AnimationState StateOf(Animator animator, AnimationIndex shot) =>
        animator.Controller.Find(animator.Controller.Triggers[TriggerOf(shot)])!;

    /// <summary>Where the striker's blade meets a ball that flies from one point to another: on its way, or as near as he stretches.</summary>
    public Vector3 MeetBlade(Vector3 from, Vector3 to)
    {
        var tip = (IsStrikerRightHanded ? batTipLeft : batTipRight)[mi_OnStrikeIndex];
        var middle = tip.Parent!.Position;
        var (point, onBlade) = (from, middle);
        // Each is the nearest to the other after a few turns.
        for (var i = 0; i < 4; i++)
        {
            point = MathUtilities.ProjectPointOnLineSegment(from, to, onBlade);
            onBlade = MathUtilities.ProjectPointOnLineSegment((2 * middle) - tip.Position, tip.Position, point);
        }
        var beside = point - onBlade;
        return onBlade + (beside * (BallOnBlade / MathF.Max(beside.Length(), BallOnBlade)));
    }

    /// <summary>Sets how wide the striker's bat meets the ball: technique, gear, level and confidence count.</summary>
    /// <param name="isExactSize">The replay's bat is then as large as it looks.</param>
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

    /// <summary>Early in a test innings the bat finds less of the ball, least when it is swung hard.</summary>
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
