/*
 * Sets up both batsmen for a delivery, with mi_OnStrikeIndex deciding which of the two slots is
 * the striker. SetModelScaleAndPosition places and mirrors the striker, moves the grid overlays to
 * suit his hand, and then calls SetNonStrikerBatsmanPosition for the other slot. Because the slots
 * swap roles with the strike, each method sets its man's colliders explicitly, on or off, instead
 * of relying on their earlier state.
 */
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

// The batsmen's positions and stances before a delivery.
public partial class BatsmanController
{
    public void SetModelScaleAndPosition()
    {
        var isRight = IsStrikerRightHanded;
        var slot = mi_OnStrikeIndex;
        m_AnimController[slot].SetBool("IsMirror", isRight);
        leftHandCollider[slot].Enabled = isRight;
        rightHandCollider[slot].Enabled = !isRight;
        DisableReplayBats(slot);

        // One sign mirrors the whole stance: a right-hander stands at positive X turned by -90
        // degrees, a left-hander at negative X turned by 90.
        var side = isRight ? 1 : -1;
        OnStrikeBatsmanRig.Transform.Place(
            m_InitialPosition with { X = SideOffset() * side }, Turn.FromAngles(0, -90 * side));
        // The striker stands side-on and looks over his front shoulder at the bowler.
        OnStrikeBatsmanRig.RequireComponent<BatRenderersRef>().goProcamLookAt.LocalPosition = new Vector3(-10 * side, 1, 0);
        m_GridOverlay.FlipGrid(!isRight);
        GamePlayController.Instance.m_BowlerAIGridOverlay.FlipGrid(!isRight);
        var gridSide = GetOnStrikeBatsmanStats().battingHand == BatsmanHand.kRightHand ? 1 : -1;
        m_GridOverlay.Transform.Position = new Vector3(0.3f * gridSide, 0, m_InitialPosition.Z);
        EnableBody(slot, true);
        ShowBoth();
        SetNonStrikerBatsmanPosition();
        SetBatsmanPlayingDifficulty(isBasedOnShot: false, isExactSize: false);
    }

    /// <summary>Some idle animations end a step to the side.</summary>
    private float SideOffset() => m_RandomIdleAnimationIndex switch
    {
        AnimationIndex.kIdle_v1 or AnimationIndex.kIdle_v1_R => 0.36f,
        AnimationIndex.kIdle_v2 or AnimationIndex.kIdle_v2_R => 0.39f,
        AnimationIndex.kIdle_v3 or AnimationIndex.kIdle_v3_R => 0.18f,
        AnimationIndex.kIdle_v4 or AnimationIndex.kIdle_v4_R => 0.27f,
        AnimationIndex.kIdle_v5 or AnimationIndex.kIdle_v5_R => 0.32f,
        _ => 0.23f,
    };

    /// <summary>The non-striker waits on the side away from the bowler.</summary>
    public void SetNonStrikerBatsmanPosition()
    {
        // The slots are 0 and 1, so subtracting from 1 gives the other man.
        var slot = 1 - mi_OnStrikeIndex;
        var isBowlerLeft = GamePlayController.Instance.m_BowlerController.Transform.Position.X < 0;
        var animator = m_AnimController[slot];
        animator.SetBool("IsMirror", false);
        animator.SetBool("IsMirrorRunner", !isBowlerLeft);
        leftHandCollider[slot].Enabled = rightHandCollider[slot].Enabled = false;
        DisableReplayBats(slot);

        var (from, to) = isBowlerLeft
            ? (RBWSpawnPointIndex.kNonStrike2, RBWSpawnPointIndex.kStrike2)
            : (RBWSpawnPointIndex.kNonStrike1, RBWSpawnPointIndex.kStrike1);
        var rig = m_BatsmanObjects[slot].Transform;
        rig.Position = m_RBWSpawnPoints[(int)from].Position;
        // The position has to be set first, since LookAt turns the rig from wherever it stands.
        rig.LookAt(m_RBWSpawnPoints[(int)to].Position);
        EnableBody(slot, false);
        GamePlayController.Instance.m_UmpireController.ClearTheLine();
    }

    /// <summary>
    /// Switches off both replay bats of a slot, along with the first two children of each; any
    /// further children keep their state.
    /// </summary>
    private void DisableReplayBats(int slot)
    {
        foreach (var bat in (BoxCollider[])[leftHandCollider_replay[slot], rightHandCollider_replay[slot]])
        {
            bat.Enabled = false;
            foreach (var decal in bat.Transform.Children.Take(2))
            {
                decal.Object.SetActive(false);
            }
        }
    }

    /// <summary>
    /// On for the striker and off for the non-striker, so that only the man on strike has solid
    /// body parts.
    /// </summary>
    private void EnableBody(int slot, bool isEnabled)
    {
        foreach (var part in m_BatsmanObjects[slot].RequireComponent<BatRenderersRef>().bodyColliders)
        {
            part.Enabled = isEnabled;
        }
    }
}
