using System.Numerics;
using static Sulvaret.Game.KeeperController.ReferencePosition;
using AtBowlersEnd = Sulvaret.Game.BowlerController.ReferencePosition;

namespace Sulvaret.Game.Tests.Fielding;

public class StumpPlacesTests
{
    [Theory]
    // The position where the ball is fielded. The receiver stands on the opposite side of the stumps.
    [InlineData(0, -30, kUp_PositionAroundStump, AtBowlersEnd.kUp_PositionAroundStump)]
    [InlineData(0, 60, kDown_PositionAroundStump, AtBowlersEnd.kDown_PositionAroundStump)]
    [InlineData(60, 10, kLeft_PositionAroundStump, AtBowlersEnd.kLeft_PositionAroundStump)]
    [InlineData(-60, 10, kRight_PositionAroundStump, AtBowlersEnd.kRight_PositionAroundStump)]
    public void Keeper_and_bowler_keep_the_stumps_between_them_and_the_ball(
        float x, float z, KeeperController.ReferencePosition keeper, AtBowlersEnd bowler)
    {
        var ball = new Vector3(x, 0, z);
        Assert.Equal(keeper, KeeperController.GetReferencePositionAroundStump(
            MathUtilities.GetSignedAngleBetweenVectors(new Vector3(0, 0, 10), ball)));
        var nearBowler = ball with { Z = z == 10 ? -10 : z };
        Assert.Equal(bowler, BowlerController.GetReferencePositionAroundStump(
            MathUtilities.GetSignedAngleBetweenVectors(new Vector3(0, 0, -10), nearBowler)));
    }

    [Fact]
    public void An_undefined_angle_gives_no_position() =>
        Assert.Equal(kNone, KeeperController.GetReferencePositionAroundStump(float.NaN));
}
