using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

// The striker between deliveries: idle habits, taking his stance, and getting back to his crease.
public partial class BatsmanController : IAnimationEventReceiver
{
    private const string IdleTag = "OnTransitionToIdleAnimationBa";
    private const string StanceTag = "OnTransitionToStanceAnimationBa";

    /// <summary>Seconds from the reset until the striker takes his stance.</summary>
    private const float SettleDelay = 0.5f;

    /// <summary>Usually the striker just takes his stance; occasionally he plays an idle habit first.</summary>
    private void ChooseIdle()
    {
        m_RandomIdleAnimationIndex = AnimationIndex.kNone;
        if (IsNets || World.Random.Range(0, 100) < 96)
        {
            World.Sequences.Start(OnTransitionToStanceAnimation(SettleDelay), tag: StanceTag);
            return;
        }
        var first = m_BatsmanOnStrikeHandType == BatsmanHand.kLeftHand ? AnimationIndex.kIdle_v3 : AnimationIndex.kIdle_v3_R;
        m_RandomIdleAnimationIndex = first + World.Random.Range(0, 3);
        World.Sequences.Start(OnTransitionToIdleAnimation(SettleDelay), tag: IdleTag);
    }

    public IEnumerator<Wait> OnTransitionToIdleAnimation(float delay)
    {
        yield return Wait.Seconds(delay);
        if (!IsReplay)
        {
            PlayBatsmanAnim(m_RandomIdleAnimationIndex, 0, isOnStrike: true);
        }
    }

    public IEnumerator<Wait> OnTransitionToStanceAnimation(float delay)
    {
        yield return Wait.Seconds(delay);
        PlayBatsmanAnim(AnimationIndex.kStanceRadical, 0, isOnStrike: true);
    }

    /// <summary>Cuts the striker's idle animation short and gets him ready, because the player is waiting for the ball.</summary>
    public void TakeGuard()
    {
        if (IsReplay || IsBatsmanReady())
        {
            return;
        }
        World.Sequences.Stop(IdleTag);
        World.Sequences.Stop(StanceTag);
        PlayBatsmanAnim(AnimationIndex.kReady, 0, isOnStrike: true);
    }

    public void OnAnimationFinished()
    {
        if (m_AnimController[mi_OnStrikeIndex] is not { } animator || GamePlayController.Instance.m_BowlerController.m_BowlerStats is null)
        {
            return;
        }
        var state = animator.State.Name;
        if (!IsReplay && state.TrimEnd('R').TrimEnd('_') is "BeforeStance_v2" or "Idle_v2" or "Idle_Batspin_v1" or "BeforeStance_v3" or "BeforeStance_v4")
        {
            World.Sequences.Start(OnTransitionToStanceAnimation(0), tag: Tag);
        }
        else if (!IsReplay && state is "StanceBrute" or "StanceDefensive" or "StanceBalanced" or "StanceRadical")
        {
            PlayBatsmanAnim(AnimationIndex.kReady, 0, isOnStrike: true);
        }
        else if (IsReplay ? ReplayManager.Instance.replayData.IsBatsmanSettleAnimPlayed : !Ball.mb_HitBat && !Ball.mb_HitPad)
        {
            WalkBackToCrease(animator);
        }
    }

    /// <summary>True for shots played down the pitch.</summary>
    public static bool LeavesCrease(AnimationIndex shot) =>
        shot is >= AnimationIndex.kGroundShot_Defence and <= AnimationIndex.kAdvancedLofted_Legside
        || (shot is >= 0 and <= AnimationIndex.kReverseSweep_Brute && (int)shot % KindsInStyle <= (int)AnimationIndex.kAdvancedStraightDrive_Defensive);

    /// <summary>Sends a batsman who came down the pitch and missed back to his crease.</summary>
    private void WalkBackToCrease(Animator animator)
    {
        var shot = Ball.m_CurrentShotIndex;
        var cameOut = LeavesCrease(shot) && (IsSpinnerOn || shot <= AnimationIndex.kReverseSweep_Brute);
        // The third umpire's replay moves the striker along his recorded track.
        if (IsReplay ? ReplayManager.Instance.IsForThirdUmpire : !cameOut)
        {
            return;
        }
        if (!IsReplay)
        {
            ReplayManager.Instance.replayData.IsBatsmanSettleAnimPlayed = true;
        }
        if (!bIsBatsmanWalkAfterOutAnimPlayed && !IsNets)
        {
            OnStrikeBatsmanRig.Transform.LookAt(new Vector3(0, 0, -1));
            animator.Play(IsSpinnerOn ? "SettleToCreaseFast" : "SettleToCreaseSlow");
        }
    }

    public void PlayReadyForReplay()
    {
        World.Sequences.Stop(IdleTag);
        if (IsReplay)
        {
            GetAnimatorController(true).Play("Ready", 0.9f);
        }
    }
}
