/*
 * Moves a delivery through its steps by one counter, m_BowlerDeliveryState. ResetUIElements puts
 * it at the pitch pointer, and each accepted OnButtonClick raises it through AdvanceStep, which
 * has UpdateControlsVisibility do what the new step brings. Between clicks
 * OnBowlingDeliveryStateUpdate works on the current step alone, changing the cursor's place,
 * mf_SwingOrSpin or mf_SpeedBarFill, and each value stays as it was left when the step moves on.
 * SetBowlingSide must have set m_BowlerArmAndSide before a delivery is picked, because the arrow's
 * sign is taken from it.
 */
using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

/// <summary>
/// The steps of a delivery as the player takes them: pitch point, delivery, swing or spin, speed. The computer takes
/// the same steps, and the display follows both.
/// </summary>
public sealed partial class BowlerController
{
    public const float kPitchPointMovementSpeed = 10;

    /// <summary>
    /// Seconds from empty to full when the player bowls, against the 0.5 that speedBarSweep starts
    /// with.
    /// </summary>
    private const float kSpeedBarFillValue = 0.75f;
    /// <summary>
    /// Slows the cursor across the pitch only: at speed 10 it covers 10 units a second lengthways
    /// but 2 sideways.
    /// </summary>
    private const float kPitchCursorSensitivity = 0.2f;
    private const float CornerBounceDistance = 0.2f;
    /// <summary>
    /// How far from a far corner the cursor must get before the stick works again. The two corners
    /// are only 1.7 apart, so this is in effect a way back along the pitch.
    /// </summary>
    private const float BounceReleaseDistance = 5;
    private const float SwipeGain = 0.0008f;
    // As much as a swipe over 50 pixels.
    private const float KeyGain = 0.04f;
    private const float NarrowestPitchPoint = -0.85f;
    private const float WidestPitchPoint = 0.85f;
    private const float ShortestForSpin = 1.5f;

    /// <summary>Display names by <see cref="BowlingDeliveryType"/>.</summary>
    public static readonly IReadOnlyList<string> m_SBowlingDeliveryType =
    [
        "STRAIGHT", "OUT SWINGER", "IN SWINGER", "LEG CUTTER", "OFF CUTTER", "SLOW", "REVERSE SWING", "OFF SPIN", "TOP SPIN",
        "DOOSRA", "DRIFTER", "CARROM", "LEG SPIN", "GOOGLY", "TOP SPIN", "FLIPPER", "ARM", "DRIFTER",
    ];

    /// <summary>
    /// Steps are taken with ++ and compared with &lt;, so the order of the enum's members is the
    /// order of the steps.
    /// </summary>
    public BowlerDeliveryState m_BowlerDeliveryState;

    public BowlingDeliveryType m_CurrentDeliveryType;

    /// <summary>The delivery steps are done and the run-up may start.</summary>
    public bool mb_IsBowlerReadyToBowl;

    /// <summary>Fill of the speed bar, 0 to 1: the delivery's speed.</summary>
    public float mf_SpeedBarFill;

    /// <summary>Signed amount of swing or spin, as the arrow shows it; 0 for deliveries that go straight on.</summary>
    public float mf_SwingOrSpin;

    // The pitch cursor drifts, more for a poorer bowler, unless the player holds it.
    private float mf_HorJoyStickOppDir;
    private float mf_VerJoyStickOppDir;
    private float mf_PitchPointMovementSpeed = kPitchPointMovementSpeed;
    /// <summary>
    /// Set at a far corner; while it holds, the stick is ignored and the cursor drifts back.
    /// </summary>
    private bool mb_IsCursorBounced;
    private Vector3 pitchPointStart;
    private int speedBarDirection = 1;
    private float speedBarSweep = 0.5f;
    /// <summary>
    /// One-shot flag: ResetUIElements raises it for a player, and the first run of the speed bar
    /// uses it up.
    /// </summary>
    private bool isSweepSlowedDown;
    /// <summary>
    /// Follows the pointer while it is not held, so a swipe is measured from the last place before
    /// the press.
    /// </summary>
    private Vector2 swipeStart;

    private BowlingControls? display;

    private static InputState Input => World.Current.Input;

    /// <summary>Shows the steps; none where the match has no head-up display.</summary>
    private BowlingControls? Display
    {
        get
        {
            // Looked up again at each call until the panel exists, then kept. Callers use ?.
            // because it can still be null.
            if (display is null && GamePlay.m_UIInGameHUD?.m_MainPanelHUD?.FindChild("BowlingControls") is { } panel)
            {
                display = panel.GetComponent<BowlingControls>() ?? panel.AddComponent<BowlingControls>();
            }
            return display;
        }
    }

    private static void ShowPitchPointer(bool isShown) => GamePlay.m_PitchCursor.joint?.SetActive(isShown);

    private void HideDeliveryPanels() => Display?.HideDelivery();

    public void HideHUDControls() => Display?.HideAll();

    /// <summary>The first-time hint about the bowling controls.</summary>
    public void ShowBowlingTutorial()
    {
        if (IsPlayerBowling && !ReplayManager.Instance.isReplay)
        {
            Tutorialpanel.TryShow("Tutorial_Bowling", "HintBowling");
        }
    }

    /// <summary>A replay shows no controls.</summary>
    public void disableControls()
    {
        HideHUDControls();
        ShowPitchPointer(false);
        var match = GamePlay;
        match.m_UIScoreBar.Object.SetActive(false);
        match.m_UIInGameHUD.m_SixDistanceBar?.SetActive(false);
        match.fieldingArrangement?.Object.SetActive(false);
        match.m_UIInGameHUD.setPauseButtonEnabled(false);
    }

    /// <summary>Each physics step: the speed bar runs, a swipe adds swing, the cursor moves.</summary>
    private void OnBowlingDeliveryStateUpdate()
    {
        var step = World.Clock.PhysicsStepLength;
        switch (m_BowlerDeliveryState)
        {
            case BowlerDeliveryState.kAdjustSpeedoMeter:
                RunSpeedBar(step);
                break;
            // An amount of 0 marks a delivery that cannot be adjusted, so no input is read for it.
            case BowlerDeliveryState.kAdjustSwingOrSpin when IsPlayerBowling && mf_SwingOrSpin != 0:
                ReadSwipe();
                break;
            case BowlerDeliveryState.kAdjustPitchPointer:
                MovePitchCursor(step);
                break;
        }
    }

    private void RunSpeedBar(float step)
    {
        // Exact comparison with 1 and 0 works because the clamp below lands precisely on the ends.
        // Anywhere between them the bar keeps its direction.
        speedBarDirection = mf_SpeedBarFill switch
        {
            1 => -1,
            0 => 1,
            _ => speedBarDirection,
        };
        if (IsPlayerBowling && isSweepSlowedDown)
        {
            speedBarSweep = kSpeedBarFillValue;
            isSweepSlowedDown = false;
        }
        // The sweep is the time for a full bar. With a step of 0.02 s the fill changes by 0.04 at
        // a sweep of 0.5, and by about 0.027 at 0.75.
        mf_SpeedBarFill = Math.Clamp(mf_SpeedBarFill + (speedBarDirection / speedBarSweep * step), 0, 1);
    }

    private void ReadSwipe()
    {
        // Stick and keys add up, so left and right held together cancel out; the clamp below stops
        // stick and key together from counting double.
        var stick = Input.LeftStick.X + Pull(Key.Right, Key.PadRight) - Pull(Key.Left, Key.PadLeft);
        if (stick != 0)
        {
            UpdateSpinOrSwingUI(Math.Clamp(stick, -1, 1) * KeyGain, true);
        }
        if (!Input.IsPointerHeld)
        {
            swipeStart = Input.PointerPosition;
            return;
        }
        // The start stays put while the pointer is held, so the whole swipe is added again at each
        // step: 50 pixels held to the right add 0.04 every time. Length counts vertical movement
        // too, and only the sign comes from X.
        var swipe = (Input.PointerPosition - swipeStart) * Input.ReferenceScale;
        UpdateSpinOrSwingUI(swipe.Length() * SwipeGain * (swipe.X < 0 ? -1 : 1), true);
    }

    private static float Pull(Key key, Key padKey) => Input.IsHeld(key) || Input.IsHeld(padKey) ? 1 : 0;

    private void MovePitchCursor(float step)
    {
        var cursor = GamePlay.m_PitchCursor.Transform;
        var place = cursor.Position;
        var toLeftCorner = MathUtilities.GetDistanceExcludingYAxis(place, new Vector3(NarrowestPitchPoint, 0, pitchPointFarthest));
        var toRightCorner = MathUtilities.GetDistanceExcludingYAxis(place, new Vector3(WidestPitchPoint, 0, pitchPointFarthest));
        var stick = new Vector2(Input.Axis("H_BowlDir"), Input.Axis("V_BowlDir"));
        // A far corner overrides the stick: the cursor is sent back along the pitch, and the flag
        // keeps it going after it has left the corner's 0.2 radius.
        if (toLeftCorner <= CornerBounceDistance || toRightCorner <= CornerBounceDistance)
        {
            mf_HorJoyStickOppDir = toLeftCorner <= CornerBounceDistance ? -1 : 1;
            mf_VerJoyStickOppDir = -1;
            mb_IsCursorBounced = true;
        }
        else if (!mb_IsCursorBounced && stick != Vector2.Zero)
        {
            cursor.Position = Move(place, stick, step);
            // Picks the drift that takes over when the stick is let go. A stick.X of zero or less
            // gives -1, since the product cannot reach 50; at 1 the draw decides. The line below
            // does the same for Y with the signs swapped.
            mf_HorJoyStickOppDir = stick.X * World.Random.Range(0, 100) < 50 ? -1 : 1;
            mf_VerJoyStickOppDir = stick.Y * World.Random.Range(0, 100) < 50 ? 1 : -1;
            return;
        }
        var drift = new Vector2(mf_HorJoyStickOppDir, mf_VerJoyStickOppDir);
        // Until the stick has been used or a corner touched there is no drift, and the cursor
        // rests.
        if (drift == Vector2.Zero)
        {
            return;
        }
        if (toLeftCorner > BounceReleaseDistance || toRightCorner > BounceReleaseDistance)
        {
            mb_IsCursorBounced = false;
        }
        cursor.Position = Move(place, drift, step);
    }

    /// <summary>
    /// Returns the new place without setting it, so stick and drift share one speed and one set of
    /// limits.
    /// </summary>
    private Vector3 Move(Vector3 place, Vector2 way, float step)
    {
        // Only longer vectors are cut to length 1, so a stick pushed halfway still moves slowly. A
        // drift of (-1, -1) becomes about 0.71 each way, hence 0.14 along the pitch in a 0.02 s
        // step at speed 10.
        if (way.Length() > 1)
        {
            way = Vector2.Normalize(way);
        }
        place.X += way.X * step * mf_PitchPointMovementSpeed * kPitchCursorSensitivity;
        place.Z += way.Y * step * mf_PitchPointMovementSpeed;
        place.X = Math.Clamp(place.X, NarrowestPitchPoint, WidestPitchPoint);
        // A spinner's ball cannot be pitched nearer than 1.5. pitchPointFarthest must not be below
        // the lower limit, or Math.Clamp throws.
        place.Z = Math.Clamp(place.Z, IsSpinner ? ShortestForSpin : 0, pitchPointFarthest);
        return place;
    }

    /// <param name="index">A delivery, or -1 for OK.</param>
    public void OnButtonClick(int index)
    {
        if (index is < (int)BowlingDeliveryType.kButtonOk or > (int)BowlingDeliveryType.kDrifterLeg)
        {
            return;
        }
        // OK is -1 and only advances; a delivery also sets the arrow, which must happen before the
        // swing step tests it for 0.
        if (index >= 0)
        {
            m_CurrentDeliveryType = (BowlingDeliveryType)index;
            UpdateSpinOrSwingArrowDirection();
        }
        AdvanceStep();
    }

    private void AdvanceStep()
    {
        // Stops at kReadyToBowl, but the work of the step is still run and the display refreshed.
        if (m_BowlerDeliveryState < BowlerDeliveryState.kReadyToBowl)
        {
            m_BowlerDeliveryState++;
        }
        UpdateControlsVisibility();
    }

    /// <summary>Everything that a new step brings with it, on the display and off it.</summary>
    private void UpdateControlsVisibility()
    {
        var match = GamePlay;
        switch (m_BowlerDeliveryState)
        {
            case BowlerDeliveryState.kAdjustPitchPointer when match.m_MatchInfo is not null:
                ShowPitchPointer(IsPlayerBowling);
                match.objFieldingArrangement.SetFieldingBasedOnBatsmanHand();
                break;
            case BowlerDeliveryState.kSelectDeliveryType when !IsNets:
                CommentaryManager.Instance.ResetCommentaryAfterInning(false);
                World.Sequences.Start(CommentaryManager.Instance.EveryBallCycle());
                break;
            case BowlerDeliveryState.kAdjustSwingOrSpin:
                match.m_BatsmanController.OnBowlingStarted();
                break;
            // Only the player's run-up starts here. The state is raised once more without another
            // pass through this switch, so the run-up cannot start twice and Refresh sees the
            // later state.
            case BowlerDeliveryState.kStartBowling when IsPlayerBowling:
                mb_IsBowlerReadyToBowl = true;
                match.m_BatsmanController.TakeGuard();
                StartRunUp(0);
                m_BowlerDeliveryState++;
                break;
        }
        Display?.Refresh(this);
    }

    /// <summary>Grows or shrinks the arrow; it never turns over, except for reverse swing.</summary>
    /// <param name="isTouch">The player's swipe has a direction; the computer's amount follows the arrow's.</param>
    public void UpdateSpinOrSwingUI(float increment, bool isTouch)
    {
        if (DirectionOf(m_CurrentDeliveryType) == 0)
        {
            return;
        }
        var before = mf_SwingOrSpin;
        // A touch increment is signed by screen side, while the computer's is an amount to grow
        // by: 0.5 on an arrow at -2 gives -2.5.
        var after = before + (!isTouch && before < 0 ? -increment : increment);
        if (m_CurrentDeliveryType == BowlingDeliveryType.kReverseSwing)
        {
            // An amount has a size of at least 1, so falling inside that gap flips the side: 1
            // with -0.04 is 0.96 and becomes -1.
            after = after switch
            {
                > 0 and < 1 => -1,
                < 0 and > -1 => 1,
                _ => after,
            };
            mf_SwingOrSpin = Math.Clamp(after, -m_MaxSwingOrSpin, m_MaxSwingOrSpin);
        }
        else
        {
            // Here the gap is a stop instead: -1 with +0.04 is -0.96 and goes back to -1.
            // m_MaxSwingOrSpin must be at least 1, or Math.Clamp throws.
            mf_SwingOrSpin = before < 0 ? Math.Clamp(after, -m_MaxSwingOrSpin, -1) : Math.Clamp(after, 1, m_MaxSwingOrSpin);
        }
    }

    public void UpdateSpinOrSwingArrowDirection()
    {
        // Relies on the enum's order: members before kRightArmRoundTheWicket turn the sign. A leg
        // spinner's -1 becomes 1 for them.
        var isLeftArm = m_BowlerArmAndSide < BowlerArmAndSide.kRightArmRoundTheWicket;
        mf_SwingOrSpin = DirectionOf(m_CurrentDeliveryType) * (isLeftArm ? -1 : 1);
    }

    /// <summary>The side to which a right-armer's delivery turns: 1 to the right as he sees it; 0 cannot be adjusted.</summary>
    private static int DirectionOf(BowlingDeliveryType delivery) => delivery switch
    {
        BowlingDeliveryType.kInSwinger or BowlingDeliveryType.kOffCutter or BowlingDeliveryType.kReverseSwing
            or BowlingDeliveryType.kOffSpin or BowlingDeliveryType.kGoogly => 1,
        BowlingDeliveryType.kOutSwinger or BowlingDeliveryType.kLegCutter or BowlingDeliveryType.kDoosra
            or BowlingDeliveryType.kCarrom or BowlingDeliveryType.kLegSpin or BowlingDeliveryType.kFlipper => -1,
        _ => 0,
    };

    /// <summary>Back to the first step.</summary>
    public void ResetUIElements()
    {
        isSweepSlowedDown = IsPlayerBowling;
        mf_SpeedBarFill = 0;
        m_BowlerDeliveryState = BowlerDeliveryState.kAdjustPitchPointer;
        // Drops the amount but keeps the side for the next ball: -2.4 becomes -1, and 0 stays 0.
        if (mf_SwingOrSpin != 0)
        {
            mf_SwingOrSpin = MathF.Sign(mf_SwingOrSpin);
        }
        Display?.Centre();
        // Must follow the change of state above, because it acts on the state it finds.
        UpdateControlsVisibility();
    }

    /// <summary>Gets ready for the bowler who is on and, when the computer bowls, starts its steps.</summary>
    public void UpdateBowlingTypeUI(bool forReplay)
    {
        if (m_BowlerStats is null || !isEnabled)
        {
            return;
        }
        SetBowlingSide();
        // In a replay the computer's steps stay off, and only the bowler's place is set.
        if (!IsPlayerBowling && !forReplay)
        {
            StartComputerSteps(0, SecondsPerStep);
        }
    }

    /// <summary>Puts him at the start of his run-up.</summary>
    public void SetBowlingSide()
    {
        if (m_BowlerStats is not { } bowler)
        {
            return;
        }
        var start = m_SpawnPositions[(int)(bowler.type switch
        {
            BowlerType.kMedium or BowlerType.kMediumFast => ReferencePosition.kInitialPosition_MediumFast,
            BowlerType.kOffSpin => ReferencePosition.kInitialPosition_OffSpin,
            BowlerType.kLegSpin => ReferencePosition.kInitialPosition_LegSpin,
            _ => ReferencePosition.kInitialPosition_Fast,
        })].Position;
        var isOver = bowler.bowlingSide == BowlingSide.kOverTheWicket;
        var isRightArm = bowler.bowlingHand == BowlerArm.kRight;
        m_AnimatorController.SetBool("MirrorAnimation", !isRightArm);
        // The spawn points fit a right-armer over the wicket. A left-armer round it stands on the
        // same side and keeps X; the other two pairs get it mirrored.
        if (isRightArm != isOver)
        {
            start.X = -start.X;
        }
        Transform.Position = start;
        m_BowlerArmAndSide = isRightArm
            ? isOver ? BowlerArmAndSide.kRightArmOverTheWicket : BowlerArmAndSide.kRightArmRoundTheWicket
            : isOver ? BowlerArmAndSide.kLeftArmOverTheWicket : BowlerArmAndSide.kLeftArmRoundTheWicket;
    }

    public BowlerArmAndSide m_BowlerArmAndSide = BowlerArmAndSide.kRightArmOverTheWicket;

    /// <summary>Over or round the wicket; too late once he is ready to run up.</summary>
    public void OnChangeBowlerSideButtonClick(ButtonTag tag)
    {
        if (mb_IsBowlerReadyToBowl || m_BowlerStats is not { } bowler)
        {
            return;
        }
        // The left of the stumps is over the wicket for a right-armer and round it for a left-armer.
        var isOnLeft = (bowler.bowlingSide == BowlingSide.kOverTheWicket) == (bowler.bowlingHand == BowlerArm.kRight);
        // A manual change switches every time. Otherwise he switches only if he is not yet on the
        // side asked for: on the left, kMoveRight acts and a move to the left does nothing.
        if (tag == ButtonTag.kChangeManually || isOnLeft == (tag == ButtonTag.kMoveRight))
        {
            // The side is kept in his stats, and SetBowlingSide reads it from there, so it has to
            // change first.
            bowler.bowlingSide = bowler.bowlingSide == BowlingSide.kOverTheWicket ? BowlingSide.kRoundTheWicket : BowlingSide.kOverTheWicket;
            SetBowlingSide();
            GamePlay.m_BatsmanController.SetNonStrikerBatsmanPosition();
            Display?.Refresh(this);
        }
    }
}
