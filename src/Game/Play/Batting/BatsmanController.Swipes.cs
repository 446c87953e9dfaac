namespace Sulvaret.Game;

// The control schemes in which the mouse swipes a shot or a step.
public partial class BatsmanController
{
    // Reference pixels.
    private const float ShortestSwipe = 30;
    private const float ShortestStepSwipe = 40;

    public Vector3 m_SwipeTouchStart;
    public Vector3 m_SwipeTouchEnd;

    private void OnSwipeControl()
    {
        var input = World.Input;
        var pointer = new Vector3(input.PointerPosition, 0);
        if (input.IsPointerPressed)
        {
            m_SwipeTouchStart = pointer;
        }
        if (input.IsPointerHeld && !Ball.mb_IsBallReleased)
        {
            StepBySwipe(pointer - m_SwipeTouchStart);
        }
        if (!input.IsPointerReleased)
        {
            return;
        }
        m_SwipeTouchEnd = pointer;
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
            if (noobShotIndex != -1)
            {
                m_UserBattingShotIndex = ((AnimationIndex)noobShotIndex).GetBalancedEquivalentIndex();
            }
            Ball.ResolveBatsmanUserShot(m_UserBattingShotIndex);
        }
        mb_IsUserShotPlayed = true;
    }

    public float GetLengthOfSwipe() => Vector3.Distance(m_SwipeTouchStart, m_SwipeTouchEnd) / 10;
}
