using Sulvaret.Engine.Input;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.Batting;

public sealed class BattingControlsTests
{
    private const float Frame = 1 / 60f;

    [Theory]
    [InlineData(ControlType.PRO_JOYSTICK)]
    [InlineData(ControlType.JOYSTICK)]
    [InlineData(ControlType.LEGACY_SWIPE)]
    [InlineData(ControlType.CLASSIC_SWIPE)]
    public void No_control_is_shown_that_cannot_be_used(ControlType scheme)
    {
        using var world = GameBench.Make(seed: 2);
        using var entered = world.Enter();
        Setting.Controls.Chosen = (int)scheme;
        ScriptedMatch.Play(true, static match => match.isMatchStarted);
        GameManager.Instance.setGameControls((int)scheme);
        var match = world.Match();
        var controls = match.m_UIInGameHUD.m_MainPanelHUD.FindChild("BattingControls")!;
        var player = new ScriptedPlayer(world, InputDevice.Keyboard, new PlayerHabits(TimingError: 0.07f));
        var (hasStruck, hasRun, wasOver) = (false, false, false);
        var insetFrames = 0;
        while (match.m_MatchInfo.currentInningsIndex == 0)
        {
            player.Act();
            world.Frame(Frame);
            var canStrike = IsShown("ShotBG") || IsShown("NormalShotBG") || IsShown("JoyStick_Batting") || IsShown("Button_Leave");
            var canRun = IsShown("Button_RunStart") || IsShown("Button_RunCancel");
            var isOver = match.Flow.IsBallDead || ReplayManager.Instance.isReplay;
            Assert.False(canStrike && canRun);
            Assert.False(isOver && (canStrike || canRun), match.Standstill());
            if (IsShown("Image_Movebatsman"))
            {
                var isLeftHanded = match.m_MatchInfo.Striker.battingHand == BatsmanController.BatsmanHand.kLeftHand;
                Assert.Equal((isLeftHanded, !isLeftHanded), (IsShown("Image_Movebatsman/Image_ChangeSide/Left_Batsman"), IsShown("Image_Movebatsman/Image_ChangeSide/Right_Batsman")));
            }
            // The runners' inset stays long enough to be seen.
            Assert.False(insetFrames is > 0 and < 12 && !IsShown("RBW"), match.Standstill());
            insetFrames = IsShown("RBW") ? insetFrames + 1 : 0;
            (hasStruck, hasRun, wasOver) = (hasStruck | canStrike, hasRun | canRun, wasOver | isOver);
        }
        Assert.Equal((true, true, true), (hasStruck, hasRun, wasOver));

        bool IsShown(string control) => controls.FindChild(control)!.IsActiveInHierarchy;
    }
}
