using Sulvaret.Engine.Input;
using static Sulvaret.Game.BowlerController.BowlerDeliveryState;

namespace Sulvaret.Game.Tests.MatchScreens;

public sealed class NewBallTests
{
    [Theory]
    [InlineData(Key.N)]
    [InlineData(Key.PadNorth)]
    public void The_new_ball_is_taken_by_key_once_it_is_due_and_play_resumes(Key key)
    {
        using var world = GameBench.Make(seed: 3);
        using var entered = world.Enter();
        FirstOvers.Skip();
        new QuickMatch("INDIA", "AUSTRALIA") { Type = Defines.MatchType.TEST_MATCH }.Start();
        (GameManager.Instance.isUserBatting, GameManager.Instance.tossResult) = (false, Defines.TossResult.kUserWonTheTossAndDecidedToBowl);
        PlayToAiming(balls: 1);
        var match = GamePlayController.Instance;
        var innings = match.m_MatchInfo.CurrentInnings;
        innings.ballAtNewBallTaken = 2 - (Defines.oversForEveryNewBall * 6);
        world.Press(key);
        Assert.Equal(79, match.m_BowlerController.OversOfBall);

        PlayToAiming(balls: 2);
        world.Press(key);

        Assert.Equal(0, match.m_BowlerController.OversOfBall);
        PlayToAiming(balls: 3);
    }

    private static void PlayToAiming(int balls)
    {
        ScriptedMatch.PlayOn(match => match.m_MatchInfo.CurrentInnings.TeamBallsFaced == balls
            && match.m_BowlerController.m_BowlerDeliveryState == kAdjustPitchPointer
            && match.m_UIInGameHUD.m_MainPanelHUD.FindChild("BowlingControls/Button_Ok")!.IsActiveInHierarchy
            && !TransitionController.isInTransition && !ReplayManager.Instance.isReplay);
        ScriptedMatch.RunFrames(5);
    }
}
