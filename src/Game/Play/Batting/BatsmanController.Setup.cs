using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

// Finds the two batsmen in the scene and prepares them for the next delivery or a replay.
public partial class BatsmanController
{
    /// <summary>Tag for sequences that end with the delivery.</summary>
    private const string Tag = "Bat";

    public VirtualGridOverlay m_GridOverlay = null!;

    private static bool IsReplay => ReplayManager.Instance.isReplay;

    private static bool IsNets => GameManager.Instance.IsNets;

    private static bool IsTestMatch => GameManager.Instance.IsTestMatch;

    private static bool IsPlayerBatting => GameManager.Instance.IsPlayerBatting;

    private static Ball Ball => GamePlayController.Instance.m_BallController;

    /// <summary>True when the view is from behind the batsman, which swaps left and right.</summary>
    private static bool IsAxisInverted => GamePlayController.Instance.isInverseAxisEnabled;

    /// <summary>True when batting with the helmet camera. That is harder, so the timing is more forgiving.</summary>
    public bool IsHelmetView => GameManager.Instance.BattingCamSelected == GameManager.BattingCam.Helmet
        && GamePlayController.Instance.m_ReplayCameraController.currentCamType == Defines.ReplayCameraType.BattingCamera;

    /// <summary>True for a replay of a whole delivery, as opposed to one for the third umpire.</summary>
    private static bool IsOrdinaryReplay => !ReplayManager.Instance.IsForThirdUmpire;

    protected override void OnCreated()
    {
        for (var i = 0; i < 2; i++)
        {
            FindRig(i);
        }
        m_GridOverlay = Object.RequireComponent<VirtualGridOverlay>("_BattingAIGridOverlay");
        foreach (var mark in (string[])["RBW_Srike1", "RBW_Srike2", "RBW_NonSrike1", "RBW_NonSrike2"])
        {
            m_RBWSpawnPoints.Add(Object.FindChild("RBW_SpawnPoints/" + mark)!.Transform);
        }
    }

    private void FindRig(int slot)
    {
        var rig = Object.FindChild($"BatsMan{slot}")!;
        var parts = rig.RequireComponent<BatRenderersRef>();
        m_BatsmanObjects[slot] = rig;
        m_AnimController[slot] = rig.RequireComponent<Animator>();
        leftHandCollider[slot] = BatPart("bat_colliders_left", parts.batRoot_L).RequireComponent<BoxCollider>();
        rightHandCollider[slot] = BatPart("bat_colliders_right", parts.batRoot_R).RequireComponent<BoxCollider>();
        leftHandCollider_replay[slot] = BatPart("bat_colliders_left_replay", parts.batRoot_L).RequireComponent<BoxCollider>();
        rightHandCollider_replay[slot] = BatPart("bat_colliders_right_replay", parts.batRoot_R).RequireComponent<BoxCollider>();
        batTipLeft[slot] = BatPart("bat_tip_left", parts.batRoot_L).Transform;
        batTipRight[slot] = BatPart("bat_tip_right", parts.batRoot_R).Transform;

        static SceneObject BatPart(string name, Transform root) => root.Object.FindChild(name)!;
    }

    /// <summary>Called before every delivery.</summary>
    public void Reset()
    {
        m_BatsmanObjects[0].SetActive(true);
        m_BatsmanObjects[1].SetActive(!IsNets);
        mf_BatsmanMoveTimeCounter = mf_MoveDirection = 0;
        foreach (var animator in m_AnimController)
        {
            animator.Speed = 1;
            animator.AppliesRootMotion = true;
            animator.SetFloat("AnimatorSpeedMultiplier", 1);
            animator.ResetTriggers();
        }
        mb_IsRBWStarted = mb_IsRBWCancelled = false;
        ChosenFootwork = null;

        if (IsReplay && IsOrdinaryReplay)
        {
            TakeBackLiveBatsmen();
        }
        else if (!IsNets && !GamePlayController.Instance.isReplayEnabled)
        {
            RefreshHands();
        }
        m_AnimController[mi_OnStrikeIndex].SetBool("IsMirror", IsStrikerRightHanded);
        foreach (var tag in (string[])[IdleTag, StanceTag, RunningTag, Tag])
        {
            World.Sequences.Stop(tag);
        }
        ChooseIdle();
        SetModelScaleAndPosition();
        if (GamePlayController.Instance.m_BowlerController.IsComputerPreparing)
        {
            // Let the player choose a shot while the bowler waits for the ready signal.
            setBattingControls();
        }
        PlayBatsmanAnim(AnimationIndex.kDefaultIdle, 0, isOnStrike: true);
        PlayBatsmanAnim(AnimationIndex.kRunnerIdle, 0, isOnStrike: false);
    }

    private void TakeBackLiveBatsmen()
    {
        var live = ReplayManager.Instance;
        mi_OnStrikeIndex = live.OnStrikeIndex;
        if (live.batsmanOnStrikeHand == BatsmanHand.kNone)
        {
            LoggerUtil.Log("ReplayManager.Instance.batsmanOnStrikeHand is None");
        }
        else
        {
            m_BatsmanOnStrikeHandType = GetOnStrikeBatsmanStats().battingHand = live.batsmanOnStrikeHand;
        }
        if (live.batsmanNONStrikeHand == BatsmanHand.kNone)
        {
            LoggerUtil.Log("ReplayManager.Instance.batsmanNONStrikeHand is None");
        }
        else
        {
            GetNonStrikeBatsmanStats().battingHand = live.batsmanNONStrikeHand;
        }
    }

    private void RefreshHands()
    {
        if (MatchState is not { } state)
        {
            return;
        }
        foreach (var batsman in m_BatsmenStats)
        {
            batsman.battingHand = (BatsmanHand)state.BattingSidePlayers.Find(player => player.ID == batsman.ID).BattingHand;
        }
        m_BatsmanOnStrikeHandType = GetOnStrikeBatsmanStats().battingHand;
    }

    public void InitializeBatsmanObjects(int index)
    {
        m_BatsmanObjects[index].Name = m_BatsmenStats[index].battingHand == BatsmanHand.kLeftHand ? "LeftHandBatsman" : "RightHandBatsman";
    }

    public void HideBatsmanOnStrike() => OnStrikeBatsmanRig.SetActive(false);

    public void HideBatsmen()
    {
        foreach (var batsman in m_BatsmanObjects)
        {
            batsman.SetActive(false);
        }
    }

    /// <summary>Swaps in the batsmen from the recorded ball. The next reset restores the live ones.</summary>
    public void setBatsmanForReplay()
    {
        if (!IsOrdinaryReplay)
        {
            return;
        }
        var replay = ReplayManager.Instance;
        replay.OnStrikeIndex = mi_OnStrikeIndex;
        replay.batsmanOnStrikeHand = GetOnStrikeBatsmanStats().battingHand;
        replay.batsmanNONStrikeHand = GetNonStrikeBatsmanStats().battingHand;
        mi_OnStrikeIndex = replay.replayData.onStrikeIndex;
        m_BatsmanOnStrikeHandType = replay.replayData.playerOnStrikeHand;
        SetModelScaleAndPosition();
    }

    public void SetBatsmanStatsForNets(BatsmanType batsmanType, BatsmanHand batsmanHand)
    {
        for (var i = 0; i < 2; i++)
        {
            m_BatsmenStats[i] = new BatsmanStats
            {
                ID = -1,
                name = "INDIA",
                battingHand = batsmanHand,
                battingPosition = i,
                batStatus = i == 0 ? BattingStatus.kOnStrikerEnd : BattingStatus.kOnNonStrikerEnd,
                battingTechnique = 100,
                battingTiming = 100,
                battingAggression = 100,
                batsmanType = batsmanType,
                facemapID = 30,
                jerseyNumber = 1,
            };
            InitializeBatsmanObjects(i);
        }
        mi_OnStrikeIndex = 0;
        m_BatsmanOnStrikeHandType = batsmanHand;
        m_BatsmanObjects[1].SetActive(false);
    }
}
