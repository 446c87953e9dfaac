namespace Sulvaret.Game;

// The first-time hint of each control scheme.
public partial class BatsmanController
{
    public void TryShowBattingTutorial()
    {
        if (!GameManager.Instance.IsPlayerBatting || IsReplay)
        {
            return;
        }
        var (key, layout) = GameManager.currentControlType switch
        {
            ControlType.CLASSIC_SWIPE => (TUT_CLASSICSWIPE, "HintClassicSwipe"),
            ControlType.LEGACY_SWIPE => (TUT_LEGACYSWIPE, "HintLegacySwipe"),
            ControlType.PRO_JOYSTICK => (TUT_PROJOYSTICK, "HintProJoystick"),
            _ => (TUT_JOYSTICK, "HintJoystick"),
        };
        GamePlayController.Instance.Display.Hint = (key, layout);
    }
}
