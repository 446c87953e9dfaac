using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

// What a person presses while the batting buttons are gone.
public partial class BatsmanController
{
    /// <summary>Real seconds after his moment in which a press was meant for the ball that has gone by.</summary>
    private const float LatestStroke = 1.2f;

    /// <summary>When he should have played the ball; long ago if it was answered.</summary>
    private double playersMoment = double.MinValue;

    /// <summary>
    /// Who has made up his mind while the last ball is fetched or seen again does not wait for the buttons: what he presses holds
    /// for the next.
    /// </summary>
    private void HearNextStroke()
    {
        if (GameManager.currentControlType is not (ControlType.PRO_JOYSTICK or ControlType.LEGACY_SWIPE))
        {
            return;
        }
        for (var i = 0; i < proShotButtons.Count; i++)
        {
            if (IsPressedUnseen(proShotButtons[i]))
            {
                chosenShot = (ShotType)i;
                if (!IsReplay)
                {
                    OnShotButtonClick(i);
                }
            }
        }
    }

    /// <summary>A beginner may hit when the keeper has the ball already: he too is told that he was late.</summary>
    private void AnswerMissedMoment()
    {
        if (IsReplay || mb_IsUserShotPlayed || !Ball.mb_IsBallReleased)
        {
            playersMoment = double.MinValue;
            return;
        }
        var now = World.Clock.RealTime;
        if (Ball.m_CurrentBallState == Ball.CurrentBallState.InBowlerView)
        {
            playersMoment = now + Ball.SecondsToPlayersMoment;
        }
        var late = (float)(now - playersMoment);
        if (late is >= 0 and <= LatestStroke && IsHitUnseen())
        {
            playersMoment = double.MinValue;
            GamePlayController.Instance.Display.Answer(-late, isPerfect: false, isWild: true);
        }
    }

    private bool IsHitUnseen()
    {
        if (GameManager.currentControlType is not (ControlType.PRO_JOYSTICK or ControlType.JOYSTICK))
        {
            return false;
        }
        var buttons = GameManager.currentControlType == ControlType.JOYSTICK ? m_normalShotButtons : m_LegWorkButtons;
        for (var i = 0; i < Math.Min(buttons.Count, (int)ProShotType.Leave); i++)
        {
            if (IsPressedUnseen(buttons[i]))
            {
                return true;
            }
        }
        return false;
    }

    private bool IsPressedUnseen(Button button) =>
        !button.Object.IsActiveInHierarchy && (World.Input.IsPressed(button.Key) || World.Input.IsPressed(button.PadKey));
}
