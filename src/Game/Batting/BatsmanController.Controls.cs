/*
 * Turns buttons, stick and swipes into the striker's shots and his steps across the crease. Tick
 * polls the swipe and moves the striker; the button handlers wait to be called. A shot can be
 * played only after the ball's release, and playing it sets mb_IsUserShotPlayed, which makes later
 * attempts return early. A step works in two parts: OnMoveButtonClick sets mf_MoveDirection, and
 * later ticks carry the man along until the step time is up.
 */
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

// What the player does with mouse, keys or gamepad while he bats.
public partial class BatsmanController
{
    private const string ShotDirectionX = "H_ShotDir";
    private const string ShotDirectionY = "V_ShotDir";
    private const string MoveAxis = "H_MoveBatsman";

    // Reference pixels.
    private const float ShortestSwipe = 30;
    private const float ShortestStepSwipe = 40;

    /// <summary>
    /// Seconds. A single step at 0.6 a second shifts the striker by about 0.35, a double one at 0.9
    /// by about 0.52.
    /// </summary>
    private const float StepTime = 0.58f;
    private const float GridRange = 0.96f;
    /// <summary>
    /// Half a sector before zero, so that Up covers -22.5 to 22.5 and straight up lies in its
    /// middle.
    /// </summary>
    private const float FirstSector = -22.5f;
    private const float SectorSize = 45;

    /// <summary>Clockwise from straight up.</summary>
    private static readonly JoyStickDirection[] Clockwise =
    [
        JoyStickDirection.Up, JoyStickDirection.RightUp, JoyStickDirection.Right, JoyStickDirection.RightDown,
        JoyStickDirection.Down, JoyStickDirection.LeftDown, JoyStickDirection.Left, JoyStickDirection.LeftUp,
    ];

    public Vector3 m_SwipeTouchStart;
    public Vector3 m_SwipeTouchEnd;

    public void Tick()
    {
        if (GameManager.currentControlType is ControlType.CLASSIC_SWIPE or ControlType.LEGACY_SWIPE && IsPlayerBatting && !IsReplay)
        {
            OnSwipeControl();
        }
        // Runs under every control scheme and in replays, since a step begun by a button needs
        // these ticks to finish.
        OnBatsmanMovePositionChange();
    }

    /// <summary>The bowler is about to run in: the player gets his controls.</summary>
    public void OnBowlingStarted()
    {
        if (!IsReplay)
        {
            setBattingControls();
            // Nobody reads the computer's timing, and the bowler's bar needs the place.
            Ball.SetTimingMeterActive(GameManager.Instance.IsPlayerBatting);
        }
    }

    /// <summary>Set and waiting for the ball; the bowler does not run in before.</summary>
    public bool IsBatsmanReady()
    {
        if (IsReplay || m_AnimController[mi_OnStrikeIndex] is not { } animator)
        {
            return false;
        }
        return animator.IsIn("Ready") || animator.IsIn("MoveStationaryBack") || animator.IsIn("MoveStationaryFront");
    }

    /// <summary>
    /// The scheme decides what a press does: it picks the type for a later footwork button or
    /// swipe, toggles the lofted shot, or plays at once in the direction of the stick.
    /// </summary>
    public void OnShotButtonClick(int shotType)
    {
        if (mb_IsUserShotPlayed)
        {
            return;
        }
        m_CurrentShotType = (ShotType)shotType;
        switch (GameManager.currentControlType)
        {
            case ControlType.PRO_JOYSTICK or ControlType.LEGACY_SWIPE:
                Choose(proShotButtons, shotType);
                break;
            case ControlType.CLASSIC_SWIPE:
                isLofOn = !isLofOn;
                if (m_normalShotButtons.Count > 0)
                {
                    m_normalShotButtons[^1].IsChosen = isLofOn;
                }
                break;
            // Before the release this case does not match, so the press only stores the type and
            // the shot is not used up.
            case ControlType.JOYSTICK when Ball.mb_IsBallReleased:
                TriggerUserBattingAnim(m_CurrentShotType, GetShotDirection(-1, useAngle: false), ProShotType.None);
                mb_IsUserShotPlayed = true;
                break;
        }
        SetBatsmanPlayingDifficulty(isBasedOnShot: true, isExactSize: false);
    }

    public void OnProShotButtonClick(int footwork)
    {
        if (mb_IsUserShotPlayed)
        {
            return;
        }
        m_CurrentProShotType = (ProShotType)footwork;
        // Here footwork is only a choice; PlaySwipe hands it on when the swipe ends.
        if (GameManager.currentControlType == ControlType.LEGACY_SWIPE)
        {
            Choose(m_LegWorkButtons, footwork);
            return;
        }
        if (!Ball.mb_IsBallReleased)
        {
            return;
        }
        if (m_CurrentProShotType != ProShotType.Leave)
        {
            TellStrokeOffered();
        }
        TriggerUserBattingAnim(m_CurrentShotType, GetShotDirection(-1, useAngle: false), m_CurrentProShotType);
        mb_IsUserShotPlayed = true;
    }

    /// <summary>
    /// The chosen button is locked and the others are freed. An index outside the list leaves them
    /// all unchosen and free.
    /// </summary>
    private static void Choose(List<Button> buttons, int chosen)
    {
        for (var i = 0; i < buttons.Count; i++)
        {
            buttons[i].IsChosen = i == chosen;
            buttons[i].Interactable = i != chosen;
        }
    }

    private void OnSwipeControl()
    {
        var input = World.Input;
        var pointer = new Vector3(input.PointerPosition, 0);
        if (input.IsPointerPressed)
        {
            m_SwipeTouchStart = pointer;
        }
        // Until the release a held drag means a step, measured afresh on each tick from where the
        // press began.
        if (input.IsPointerHeld && !Ball.mb_IsBallReleased)
        {
            StepBySwipe(pointer - m_SwipeTouchStart);
        }
        if (!input.IsPointerReleased)
        {
            return;
        }
        m_SwipeTouchEnd = pointer;
        // The moment of lifting counts: a swipe begun before the release still plays a shot if it
        // ends after it.
        if (mb_IsUserShotPlayed || !Ball.mb_IsBallReleased)
        {
            return;
        }
        var swipe = m_SwipeTouchEnd - m_SwipeTouchStart;
        if (swipe.Length() * input.ReferenceScale > ShortestSwipe)
        {
            PlaySwipe(GetShotDirection(AngleOf(swipe), useAngle: false));
        }
        else if (GameManager.currentControlType == ControlType.LEGACY_SWIPE)
        {
            // Too short for a swipe, so it counts as a tap: a shot to the centre without footwork.
            // The classic scheme ignores taps.
            TriggerUserBattingAnim(m_CurrentShotType, JoyStickDirection.Centre, ProShotType.None);
            mb_IsUserShotPlayed = true;
        }
    }

    /// <summary>Degrees from straight up the screen, clockwise, -180 to 180.</summary>
    private static float AngleOf(Vector3 swipe) => MathF.Atan2(swipe.X, swipe.Y) * 180 / MathF.PI;

    private void StepBySwipe(Vector3 swipe)
    {
        var angle = AngleOf(swipe);
        if (swipe.Length() * World.Input.ReferenceScale > ShortestStepSwipe && IsBatsmanReady() && MathF.Abs(angle) is > 60 and < 130)
        {
            // OnMoveButtonClick swaps the index again for an inverted view, so the two cancel out:
            // a drag to the right, 90 degrees, ends as index 1 towards positive x in both views.
            var goesBack = IsAxisInverted ? angle <= 0 : angle >= 0;
            OnMoveButtonClick(goesBack ? 1 : 0, isDoubleStep: false);
        }
    }

    private void PlaySwipe(JoyStickDirection direction)
    {
        TellStrokeOffered();
        if (GameManager.currentControlType == ControlType.LEGACY_SWIPE)
        {
            TriggerUserBattingAnim(m_CurrentShotType, direction, m_CurrentProShotType);
        }
        else
        {
            getNoobBatsmanShot(direction);
            // With -1 the index set earlier stays and is the one resolved below.
            if (noobShotIndex != -1)
            {
                m_UserBattingShotIndex = ((AnimationIndex)noobShotIndex).GetBalancedEquivalentIndex();
            }
            Ball.ResolveBatsmanUserShot(m_UserBattingShotIndex);
        }
        mb_IsUserShotPlayed = true;
    }

    /// <summary>
    /// Called before the stroke is started or resolved, so the miss is set without knowing whether
    /// bat meets ball.
    /// </summary>
    private static void TellStrokeOffered()
    {
        var commentary = CommentaryManager.Instance;
        commentary.isLeaveTheBall = false;
        commentary.isMissTheBall = true;
    }

    /// <summary>Where the striker wants to play, by the stick or by a swipe's angle.</summary>
    /// <param name="useAngle">Takes the angle in the stick schemes too.</param>
    public JoyStickDirection GetShotDirection(float angle, bool useAngle)
    {
        // With useAngle an angle of exactly 0 means no direction; without it, a swipe straight up
        // gives Up.
        if (angle == 0 && useAngle)
        {
            return JoyStickDirection.Centre;
        }
        if (!useAngle && !GameManager.Instance.IsSwipeControlActive)
        {
            var stick = new Vector3(World.Input.Axis(ShotDirectionX), World.Input.Axis(ShotDirectionY), 0);
            if (stick.Length() < 0.2f)
            {
                return JoyStickDirection.Centre;
            }
            // Replaces the angle passed in, which is why the button handlers can pass -1 in the
            // stick schemes.
            angle = AngleOf(stick);
        }
        if (m_BatsmanOnStrikeHandType == BatsmanHand.kNone)
        {
            return JoyStickDirection.Centre;
        }
        // The mask wraps negative sectors: -90 gives -1.5, floored to -2, which becomes 6, Left.
        // Both -180 and 180 come out as 4, Down.
        var sector = (int)MathF.Floor((angle - FirstSector) / SectorSize) & 7;
        return Clockwise[SectorForHand(sector)];
    }

    /// <summary>A left-hander's sides are swapped; from behind the batsman the whole rose is turned round.</summary>
    private int SectorForHand(int sector)
    {
        if (m_BatsmanOnStrikeHandType == BatsmanHand.kLeftHand)
        {
            // Mirrors left and right but keeps Up and Down: 2, Right, becomes -2, masked to 6,
            // Left.
            sector = -sector;
        }
        return (IsAxisInverted ? sector + 4 : sector) & 7;
    }

    /// <summary>The lower bound of the sector that gives a direction, for drawing it.</summary>
    public float GetAngleForJoystickDirection(int direction)
    {
        if (direction is < 1 or > 8 || m_BatsmanOnStrikeHandType == BatsmanHand.kNone)
        {
            return 0;
        }
        var wanted = Array.IndexOf(Clockwise, (JoyStickDirection)direction);
        var sector = 0;
        // SectorForHand maps the eight sectors one to one, so trying them in turn inverts it for
        // either hand and view.
        while (SectorForHand(sector) != wanted)
        {
            sector++;
        }
        // Sector 5 starts at 202.5, returned as -157.5 to stay in the range that AngleOf uses.
        var angle = FirstSector + (sector * SectorSize);
        return angle > 180 ? angle - 360 : angle;
    }

    /// <summary>
    /// Looks the shot up in the balanced matrix, where the column is the direction: 74 stands in
    /// column 3, Right, and becomes Left for a left-hander. A shot that is not there gives Centre.
    /// </summary>
    public JoyStickDirection GetShotDirectionForAnimation(int shotIndex)
    {
        var direction = JoyStickDirection.Centre;
        foreach (var row in m_ShotMatrix_Balanced)
        {
            var column = Array.LastIndexOf(row, (AnimationIndex)shotIndex);
            if (column >= 0)
            {
                direction = (JoyStickDirection)column;
            }
        }
        if (direction == JoyStickDirection.Centre || GetOnStrikeBatsmanStats().battingHand != BatsmanHand.kLeftHand)
        {
            return direction;
        }
        return Clockwise[-Array.IndexOf(Clockwise, direction) & 7];
    }

    /// <summary>
    /// Uses raw pointer units, without the reference scale, and has a meaning only once a swipe has
    /// ended.
    /// </summary>
    public float GetLengthOfSwipe() => Vector3.Distance(m_SwipeTouchStart, m_SwipeTouchEnd) / 10;

    /// <summary>A step across the crease, before the ball comes.</summary>
    /// <param name="index">0 towards negative x, 1 the other way; swapped for a player who sees it from behind.</param>
    public void OnMoveButtonClick(int index, bool isDoubleStep)
    {
        if (IsPlayerBatting && IsAxisInverted)
        {
            index = index == 1 ? 0 : 1;
        }
        var animator = GetAnimatorController(true);
        // A step starts only from a stance, so a press during another motion is dropped.
        if (animator.State.Name is not ("ReadyLoop" or "Ready" or "StanceBrute" or "StanceBalanced" or "StanceDefensive" or "StanceRadical"))
        {
            return;
        }
        var speed = isDoubleStep ? 0.9f : 0.6f;
        if (index == 0)
        {
            PlayBatsmanAnim(AnimationIndex.kMoveFront, 0, isOnStrike: true);
            mf_MoveDirection = -speed;
            ReplayManager.Instance.setRightPressed();
        }
        else if (index == 1)
        {
            PlayBatsmanAnim(AnimationIndex.kMoveBack, 0, isOnStrike: true);
            mf_MoveDirection = speed;
            ReplayManager.Instance.setLeftPressed();
        }
    }

    private void OnBatsmanMovePositionChange()
    {
        if (mf_MoveDirection == 0 && (IsReplay || World.Input.Axis(MoveAxis) == 0))
        {
            return;
        }
        var seconds = World.Clock.SmoothFrameTime;
        var position = OnStrikeBatsmanPosition;
        position.X = Math.Clamp(position.X + (mf_MoveDirection * seconds), -kBatsmanMoveRange, kBatsmanMoveRange);
        OnStrikeBatsmanPosition = position;
        mf_BatsmanMoveTimeCounter += seconds;
        if (mf_BatsmanMoveTimeCounter >= StepTime)
        {
            var grid = m_GridOverlay.Transform.Position;
            // The grid jumps once, at the end of the step, by the full speed value, 0.6 or 0.9. It
            // must read mf_MoveDirection before that is cleared.
            grid.X = Math.Clamp(grid.X + mf_MoveDirection, -GridRange, GridRange);
            m_GridOverlay.Transform.Position = grid;
            mf_MoveDirection = 0;
            mf_BatsmanMoveTimeCounter = 0;
        }
    }

    /// <summary>Replays call it; their own input lock makes it needless.</summary>
    public void disableControls()
    {
    }
}
