using Sulvaret.Engine.Resources;
using static Sulvaret.Game.BowlerController;

namespace Sulvaret.Game.Tests.Bowling;

public class BowlingPlansTests
{
    // Each list holds a single cell that identifies it: RO 1, LR 2, LO 3, RR 4.
    private const string Cells =
        """{"GridData_RO":[{"cellIndex":1,"weight":1}],"GridData_LR":[{"cellIndex":2,"weight":1}],"GridData_LO":[{"cellIndex":3,"weight":1}],"GridData_RR":[{"cellIndex":4,"weight":1}]}""";

    [Theory]
    [InlineData(BowlerType.kOffSpin, BowlerArmAndSide.kRightArmOverTheWicket, true, 1)]
    [InlineData(BowlerType.kOffSpin, BowlerArmAndSide.kRightArmRoundTheWicket, true, 4)]
    // For a left-hander, the bowler's arm is mirrored.
    [InlineData(BowlerType.kOffSpin, BowlerArmAndSide.kRightArmRoundTheWicket, false, 2)]
    [InlineData(BowlerType.kLegSpin, BowlerArmAndSide.kLeftArmOverTheWicket, false, 1)]
    // For pace bowlers, only the side that the ball comes from matters.
    [InlineData(BowlerType.kFast, BowlerArmAndSide.kRightArmRoundTheWicket, true, 3)]
    [InlineData(BowlerType.kFast, BowlerArmAndSide.kRightArmRoundTheWicket, false, 1)]
    [InlineData(BowlerType.kMediumFast, BowlerArmAndSide.kLeftArmRoundTheWicket, true, 1)]
    public void The_pitch_point_depends_on_the_bowlers_arm_and_side_and_the_strikers_hand(BowlerType kind, BowlerArmAndSide armAndSide, bool isRightHander, int cell)
    {
        var resources = new MemoryResources
        {
            ["Data/GamePlay/BowlerAIGridLayout"] = "[" + string.Join(",", Enumerable.Repeat(Cells, 6)) + "]",
            ["Data/GamePlay/BowlerAIDeliveryLayout"] = "[]",
        };
        var cells = BowlingPlans.Of(resources, isTest: false).CellsFor(kind, armAndSide, isRightHander, isBallWorn: false);
        Assert.Equal(cell, Assert.Single(cells).cellIndex);
    }
}
