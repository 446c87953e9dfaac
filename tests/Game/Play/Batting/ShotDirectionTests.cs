using Sulvaret.Engine.Scene;
using static Sulvaret.Game.BatsmanController;
using static Sulvaret.Game.BatsmanController.JoyStickDirection;

namespace Sulvaret.Game.Tests.Batting;

public sealed class ShotDirectionTests
{
    private static BatsmanController Batsman(BatsmanHand hand, bool isInverted)
    {
        new SceneObject("Match").AddComponent<GamePlayController>().isInverseAxisEnabled = isInverted;
        return new BatsmanController { m_BatsmanOnStrikeHandType = hand };
    }

    [Theory]
    [InlineData(BatsmanHand.kRightHand, false, 1, Up)]
    [InlineData(BatsmanHand.kRightHand, false, 22.5f, RightUp)]
    [InlineData(BatsmanHand.kRightHand, false, -170, Down)]
    [InlineData(BatsmanHand.kRightHand, false, -60, LeftUp)]
    [InlineData(BatsmanHand.kRightHand, true, 45, LeftDown)]
    [InlineData(BatsmanHand.kLeftHand, false, 45, LeftUp)]
    [InlineData(BatsmanHand.kLeftHand, false, -90, Right)]
    [InlineData(BatsmanHand.kLeftHand, true, 45, RightDown)]
    [InlineData(BatsmanHand.kLeftHand, true, 90, Right)]
    [InlineData(BatsmanHand.kNone, false, 45, Centre)]
    public void A_swipe_means_the_same_side_for_both_hands_and_from_both_ends(
        BatsmanHand hand, bool isInverted, float angle, JoyStickDirection expected)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();

        Assert.Equal(expected, Batsman(hand, isInverted).GetShotDirection(angle, useAngle: true));
    }

    [Fact]
    public void The_angle_drawn_for_a_direction_maps_back_to_that_direction()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        foreach (var isInverted in (bool[])[false, true])
        {
            foreach (var hand in (BatsmanHand[])[BatsmanHand.kRightHand, BatsmanHand.kLeftHand])
            {
                var batsman = Batsman(hand, isInverted);
                for (var direction = Up; direction <= LeftUp; direction++)
                {
                    var angle = batsman.GetAngleForJoystickDirection((int)direction);
                    Assert.Equal(direction, batsman.GetShotDirection(angle, useAngle: true));
                }
            }
        }
    }
}
