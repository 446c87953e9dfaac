/*
 * Keeps two batsman rigs in step with the men at the crease, from scene loading through each
 * delivery, replay and net session. OnCreated looks up the rigs and their parts once, and Reset
 * then settles who is on strike and with which hand, drops pending animations, picks an idle and
 * places both men. Delayed sequences and OnAnimationFinished carry the striker on from habit to
 * stance to ready, while TakeGuard cuts that short. The slot in mi_OnStrikeIndex ties stats, rig,
 * animator and colliders together, so it must be right before anything is placed. For an ordinary
 * replay, setBatsmanForReplay parks the live strike and hands in ReplayManager, and Reset takes
 * them back.
 */
using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

// Placing the two batsmen for a delivery, and what they do between deliveries.
public partial class BatsmanController : IAnimationEventReceiver
{
    /// <summary>
    /// A delayed animation runs under a tag, so that Reset or TakeGuard can stop it before its wait
    /// is over and it overrides a newer pose.
    /// </summary>
    private const string IdleTag = "OnTransitionToIdleAnimationBa";
    private const string StanceTag = "OnTransitionToStanceAnimationBa";
    private const string Tag = "Bat";
    /// <summary>
    /// In seconds; the striker holds the default idle this long after a reset before his stance or
    /// habit begins.
    /// </summary>
    private const float SettleDelay = 0.5f;

    /// <summary>
    /// Unset until OnCreated has found it; flipped and moved to the striker's side each time he is
    /// placed.
    /// </summary>
    public VirtualGridOverlay m_GridOverlay = null!;

    private static bool IsReplay => ReplayManager.Instance.isReplay;

    private static bool IsNets => GameManager.Instance.IsNets;

    private static bool IsTestMatch => GameManager.Instance.IsTestMatch;

    private static bool IsPlayerBatting => GameManager.Instance.IsPlayerBatting;

    private static Ball Ball => GamePlayController.Instance.m_BallController;

    /// <summary>The view from behind the batsman swaps what left and right mean.</summary>
    private static bool IsAxisInverted => GamePlayController.Instance.isInverseAxisEnabled;

    /// <summary>Looking out of the helmet is harder, so the timing forgives more.</summary>
    public bool IsHelmetView => GameManager.Instance.BattingCamSelected == GameManager.BattingCam.Helmet
        && GamePlayController.Instance.m_ReplayCameraController.currentCamType == Defines.ReplayCameraType.BattingCamera;

    /// <summary>A replay of a whole delivery, not one for the third umpire or a review.</summary>
    private static bool IsOrdinaryReplay => ReplayManager.Instance.m_ReplayType
        is not (ReplayType.kDRS or ReplayType.kThirdUmpireRunOut or ReplayType.kThirdUmpireStumping);

    protected override void OnCreated()
    {
        for (var i = 0; i < 2; i++)
        {
            FindRig(i);
        }
        m_GridOverlay = Object.FindChild("_BattingAIGridOverlay")!.RequireComponent<VirtualGridOverlay>();
        // The list is read by casting RBWSpawnPointIndex to int, so the order here must match that
        // enum: the striker's marks land at 0 and 1, the non-striker's at 2 and 3. The spelling
        // must match the scene objects.
        foreach (var mark in (string[])["RBW_Srike1", "RBW_Srike2", "RBW_NonSrike1", "RBW_NonSrike2"])
        {
            m_RBWSpawnPoints.Add(Object.FindChild("RBW_SpawnPoints/" + mark)!.Transform);
        }
    }

    protected override void OnStarted() => BindDisplay();

    /// <summary>
    /// Fills one slot of the parallel arrays, so index 0 or 1 means the same man in all of them. A
    /// part missing from the scene fails here, at creation, and not during a ball.
    /// </summary>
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
        insideEdgePoints_L[slot] = BatPart("InsideEdgePoints", parts.batRoot_L).Transform;
        outsideEdgePoints_L[slot] = BatPart("OutsideEdgePoints", parts.batRoot_L).Transform;
        insideEdgePoints_R[slot] = BatPart("InsideEdgePoints", parts.batRoot_R).Transform;
        outsideEdgePoints_R[slot] = BatPart("OutsideEdgePoints", parts.batRoot_R).Transform;

        // Searches below one bat root and not the whole rig, because both bats have children with
        // the same names, such as InsideEdgePoints.
        static SceneObject BatPart(string name, Transform root) => root.Object.FindChild(name)!;
    }

    /// <summary>Before every delivery.</summary>
    public void Reset()
    {
        bIsBatsmanWalkAfterOutAnimPlayed = mb_AIRBWInitiated = mb_IsUserShotPlayed = mb_IsSimulating = false;
        mb_IsOutStumping = mb_IsStumpingThirdUmpire = mb_BallHitWicketWhileRBW = mb_IsRunOut = mb_IsRunOutThirdUmpire = false;
        m_BatsmanObjects[0].SetActive(true);
        // Nets have no runner; hiding slot 1 is right there because SetBatsmanStatsForNets puts
        // the striker in slot 0.
        m_BatsmanObjects[1].SetActive(!IsNets);
        mf_BatsmanMoveTimeCounter = mf_MoveDirection = 0;
        m_CurrentShotType = ShotType.Defensive;
        m_CurrentProShotType = ProShotType.Frontfoot;
        foreach (var animator in m_AnimController)
        {
            animator.Speed = 1;
            animator.AppliesRootMotion = true;
            animator.SetFloat("AnimatorSpeedMultiplier", 1);
            animator.ResetTriggers();
        }
        IsBoundary = false;
        m_RunsTaken = 0;
        mb_IsOut = mb_IsRBWStarted = mb_IsRBWCancelled = false;
        m_UserBattingShotIndex = AnimationIndex.kReady;
        HideUIRBWControls();

        // Comes before anything that reads the strike index or the hand. After an ordinary replay
        // both come back from ReplayManager; in live match play the hands are read again from the
        // batting side; in the nets the chosen hand stands.
        if (IsReplay && IsOrdinaryReplay)
        {
            TakeBackLiveBatsmen();
        }
        else if (!IsNets && !GamePlayController.Instance.isReplayEnabled)
        {
            RefreshHands();
        }
        m_AnimController[mi_OnStrikeIndex].SetBool("IsMirror", IsStrikerRightHanded);
        // Old sequences go before ChooseIdle starts a new one under the same tags; stopping them
        // later would kill the new one too.
        foreach (var tag in (string[])[IdleTag, StanceTag, RunningTag, Tag])
        {
            World.Sequences.Stop(tag);
        }
        // Precedes the placing, because SideOffset depends on the habit chosen here.
        ChooseIdle();
        SetModelScaleAndPosition();
        HideHUDControls();
        SetRBWMiniScreenActive(false);
        // Holds only until the sequence started by ChooseIdle plays its stance or habit over it.
        PlayBatsmanAnim(AnimationIndex.kDefaultIdle, 0, isOnStrike: true);
        PlayBatsmanAnim(AnimationIndex.kRunnerIdle, 0, isOnStrike: false);
        isLofOn = false;
        noobShotIndex = -1;
        forceNoobShotIndex = -1;
        HideAllBatDecals();
    }

    /// <summary>
    /// The index is restored first, since the stats getters use it to decide whose hand is written.
    /// A saved hand of kNone is logged and leaves the present hand alone.
    /// </summary>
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

    /// <summary>
    /// Without a match state nothing changes, and a man not found among the batting side's players
    /// keeps the hand he has. The hand is cast by number, so the player data and BatsmanHand must
    /// number hands alike. The striker's copy is renewed last, from the refreshed stats.
    /// </summary>
    private void RefreshHands()
    {
        if (MatchState is not { } state)
        {
            return;
        }
        foreach (var batsman in m_BatsmenStats)
        {
            if (state.BattingSidePlayers.Find(player => player.ID == batsman.ID) is { } player)
            {
                batsman.battingHand = (BatsmanHand)player.BattingHand;
            }
        }
        m_BatsmanOnStrikeHandType = GetOnStrikeBatsmanStats().battingHand;
    }

    /// <summary>Mostly he just takes his stance; now and then he shows a habit first.</summary>
    private void ChooseIdle()
    {
        m_RandomIdleAnimationIndex = AnimationIndex.kNone;
        // A draw below 96, or any net session, goes straight to the stance; kNone then stays set
        // and SideOffset gives its default of 0.23.
        if (IsNets || World.Random.Range(0, 100) < 96)
        {
            World.Sequences.Start(OnTransitionToStanceAnimation(SettleDelay), tag: StanceTag);
            return;
        }
        var first = m_BatsmanOnStrikeHandType == BatsmanHand.kLeftHand ? AnimationIndex.kIdle_v3 : AnimationIndex.kIdle_v3_R;
        // Adds a drawn offset to the first habit for his hand, so the habits that follow kIdle_v3,
        // and those that follow kIdle_v3_R, must stay next to each other in the enum.
        m_RandomIdleAnimationIndex = first + World.Random.Range(0, 3);
        World.Sequences.Start(OnTransitionToIdleAnimation(SettleDelay), tag: IdleTag);
    }

    public IEnumerator<Wait> OnTransitionToIdleAnimation(float delay)
    {
        yield return Wait.Seconds(delay);
        // Asked after the wait, because a replay may have begun in the meantime.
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

    /// <summary>A person waits for the ball: the striker leaves his habits and looks up.</summary>
    public void TakeGuard()
    {
        if (IsReplay || IsBatsmanReady())
        {
            return;
        }
        // Both waits must end before Ready is played, or the one still pending would replace it up
        // to half a second later.
        World.Sequences.Stop(IdleTag);
        World.Sequences.Stop(StanceTag);
        PlayBatsmanAnim(AnimationIndex.kReady, 0, isOnStrike: true);
    }

    /// <summary>
    /// Moves the striker one step on when a clip ends: a habit leads to the stance, a stance to
    /// ready, and after any other clip he may walk back to his crease. In a replay only the last
    /// step can apply, and the recorded flag decides it, not the ball. Nothing happens while the
    /// bowler has no stats.
    /// </summary>
    public void OnAnimationFinished()
    {
        if (m_AnimController[mi_OnStrikeIndex] is not { } animator || GamePlayController.Instance.m_BowlerController.m_BowlerStats is null)
        {
            return;
        }
        var state = animator.State.Name;
        // Trimming lets one name cover both hands: "Idle_v2_R" loses its R, then its underscore,
        // and matches "Idle_v2", as the plain name does.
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

    /// <summary>Shots that he comes down the pitch for.</summary>
    public static bool LeavesCrease(AnimationIndex shot) =>
        shot is >= AnimationIndex.kGroundShot_Defence and <= AnimationIndex.kAdvancedLofted_Legside
        || (shot is >= 0 and <= AnimationIndex.kReverseSweep_Brute && (int)shot % KindsInStyle <= (int)AnimationIndex.kAdvancedStraightDrive_Defensive);

    /// <summary>A man who came down the pitch and missed must get back.</summary>
    private void WalkBackToCrease(Animator animator)
    {
        var shot = Ball.m_CurrentShotIndex;
        // Against a spinner any shot that leaves the crease counts; otherwise only those up to
        // kReverseSweep_Brute do. A replay ignores the result, as its caller has already checked
        // the recorded flag.
        var cameOut = LeavesCrease(shot) && (IsSpinnerOn || shot <= AnimationIndex.kReverseSweep_Brute);
        if (!IsReplay && !cameOut)
        {
            return;
        }
        OnStrikeBatsmanRig.Transform.LookAt(new Vector3(0, 0, -1));
        if (!IsReplay)
        {
            // Saved so that the replay of this ball settles him too, without judging the shot
            // again.
            ReplayManager.Instance.replayData.IsBatsmanSettleAnimPlayed = true;
        }
        if (!bIsBatsmanWalkAfterOutAnimPlayed && !IsNets)
        {
            animator.Play(IsSpinnerOn ? "SettleToCreaseFast" : "SettleToCreaseSlow");
        }
    }

    /// <summary>
    /// Places the striker for his hand, then the non-striker. It needs the strike index, the hand
    /// and the chosen idle to be settled, and runs both on reset and when a replay swaps in the
    /// recorded men.
    /// </summary>
    public void SetModelScaleAndPosition()
    {
        var isRight = IsStrikerRightHanded;
        var slot = mi_OnStrikeIndex;
        m_AnimController[slot].SetBool("IsMirror", isRight);
        // One live bat is on at a time: the left collider for a right-hander, the right one for a
        // left-hander.
        leftHandCollider[slot].Enabled = isRight;
        rightHandCollider[slot].Enabled = !isRight;
        DisableReplayBats(slot);

        // Mirrors everything about the middle of the pitch. With the default offset a right-hander
        // stands at X 0.23 turned by -90 degrees, a left-hander at -0.23 turned by 90.
        var side = isRight ? 1 : -1;
        OnStrikeBatsmanRig.Transform.Place(
            m_InitialPosition with { X = SideOffset() * side }, Turn.FromAngles(0, -90 * side));
        // He stands side on and looks over his front shoulder at the bowler.
        OnStrikeBatsmanRig.RequireComponent<BatRenderersRef>().goProcamLookAt.LocalPosition = new Vector3(-10 * side, 1, 0);
        m_GridOverlay.FlipGrid(!isRight);
        GamePlayController.Instance.m_BowlerAIGridOverlay.FlipGrid(!isRight);
        var gridSide = GetOnStrikeBatsmanStats().battingHand == BatsmanHand.kRightHand ? 1 : -1;
        m_GridOverlay.Transform.Position = new Vector3(0.3f * gridSide, 0, m_InitialPosition.Z);
        EnableBody(slot, true);
        ShowOpacity();
        SetNonStrikerBatsmanPosition();
        SetBatsmanPlayingDifficulty(isBasedOnShot: false, isExactSize: false);
    }

    /// <summary>Some habits end a step aside.</summary>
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
        var slot = 1 - mi_OnStrikeIndex;
        // The bowler must already stand on his side of the wicket, as his X picks the marks;
        // exactly 0 counts as right.
        var isBowlerLeft = GamePlayController.Instance.m_BowlerController.Transform.Position.X < 0;
        var animator = m_AnimController[slot];
        animator.SetBool("IsMirror", false);
        animator.SetBool("IsMirrorRunner", !isBowlerLeft);
        // With both bats off here and his body colliders off below, the ball cannot strike the
        // runner through them.
        leftHandCollider[slot].Enabled = rightHandCollider[slot].Enabled = false;
        DisableReplayBats(slot);

        var (from, to) = isBowlerLeft
            ? (RBWSpawnPointIndex.kNonStrike2, RBWSpawnPointIndex.kStrike2)
            : (RBWSpawnPointIndex.kNonStrike1, RBWSpawnPointIndex.kStrike1);
        var rig = m_BatsmanObjects[slot].Transform;
        rig.Position = m_RBWSpawnPoints[(int)from].Position;
        rig.LookAt(m_RBWSpawnPoints[(int)to].Position);
        EnableBody(slot, false);
    }

    private void DisableReplayBats(int slot)
    {
        foreach (var bat in (BoxCollider[])[leftHandCollider_replay[slot], rightHandCollider_replay[slot]])
        {
            bat.Enabled = false;
            // Relies on the decals being the first two children of the bat; children after them
            // are left as they are.
            foreach (var decal in bat.Transform.Children.Take(2))
            {
                decal.Object.SetActive(false);
            }
        }
    }

    private void EnableBody(int slot, bool isEnabled)
    {
        foreach (var part in m_BatsmanObjects[slot].RequireComponent<BatRenderersRef>().bodyColliders)
        {
            part.Enabled = isEnabled;
        }
    }

    /// <summary>
    /// Call it after the slot's stats are set, as the name follows the hand; any hand but left
    /// gives "RightHandBatsman". The rig loses the name FindRig looked it up by, so use the stored
    /// reference afterwards.
    /// </summary>
    public void InitializeBatsmanObjects(int index)
    {
        m_BatsmanObjects[index].Name = m_BatsmenStats[index].battingHand == BatsmanHand.kLeftHand ? "LeftHandBatsman" : "RightHandBatsman";
    }

    public void HideBatsmanOnStrike() => OnStrikeBatsmanRig.SetActive(false);

    /// <summary>
    /// Reset shows them again, though in the nets only slot 0.
    /// </summary>
    public void HideBatsmen()
    {
        foreach (var batsman in m_BatsmanObjects)
        {
            batsman.SetActive(false);
        }
    }

    /// <summary>Brings back the men of the recorded ball; the next reset puts the live ones in their places again.</summary>
    public void setBatsmanForReplay()
    {
        if (!IsOrdinaryReplay)
        {
            return;
        }
        var replay = ReplayManager.Instance;
        // The live values are saved before the index is overwritten, because the getters below
        // follow it. If slot 1 is on strike now but slot 0 faced the recorded ball, 1 is saved, 0
        // is used for the replay, and Reset brings back 1. That Reset must come while the replay
        // flag is still set, and before another call here, which would save the recorded men as
        // the live ones.
        replay.OnStrikeIndex = mi_OnStrikeIndex;
        replay.batsmanOnStrikeHand = GetOnStrikeBatsmanStats().battingHand;
        replay.batsmanNONStrikeHand = GetNonStrikeBatsmanStats().battingHand;
        mi_OnStrikeIndex = replay.replayData.onStrikeIndex;
        m_BatsmanOnStrikeHandType = replay.replayData.playerOnStrikeHand;
        SetModelScaleAndPosition();
    }

    public void PlayReadyForReplay()
    {
        // A pending habit is dropped in live play as well; only the pose below is limited to
        // replays.
        World.Sequences.Stop(IdleTag);
        if (IsReplay)
        {
            GetAnimatorController(true).Play("Ready", 0.9f);
        }
    }

    /// <summary>
    /// Fills both slots with the same made-up man, so code that expects two batsmen still works.
    /// Both have ID -1, so a lookup by ID cannot tell them apart: GetBatsmanIndexForID(-1) gives
    /// the striker's slot.
    /// </summary>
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
