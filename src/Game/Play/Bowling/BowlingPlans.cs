using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>
/// Where the computer pitches the ball and what it bowls there, by kind of bowler, arm, side and the striker's hand.
/// Lists are written for a right-handed striker: R and L are the bowler's arm, O and R over and round the wicket.
/// </summary>
public sealed class BowlingPlans
{
    private readonly IReadOnlyList<BowlerController.BowlerAIGridLayout> cells;
    private readonly IReadOnlyList<BowlerController.BowlerAIDeliveryLayout> deliveries;
    private readonly IReadOnlyList<BowlerController.BowlerAIGridLayout> cellsForWornBall;
    private readonly IReadOnlyList<BowlerController.BowlerAIDeliveryLayout> deliveriesForWornBall;

    private BowlingPlans(IResourceStore resources, string suffix, string suffixForWornBall)
    {
        cells = DataTable.Read<BowlerController.BowlerAIGridLayout>(resources, "Data/GamePlay/BowlerAIGridLayout" + suffix);
        deliveries = DataTable.Read<BowlerController.BowlerAIDeliveryLayout>(resources, "Data/GamePlay/BowlerAIDeliveryLayout" + suffix);
        var isSame = suffix == suffixForWornBall;
        cellsForWornBall = isSame
            ? cells
            : DataTable.Read<BowlerController.BowlerAIGridLayout>(resources, "Data/GamePlay/BowlerAIGridLayout" + suffixForWornBall);
        deliveriesForWornBall = isSame
            ? deliveries
            : DataTable.Read<BowlerController.BowlerAIDeliveryLayout>(resources, "Data/GamePlay/BowlerAIDeliveryLayout" + suffixForWornBall);
    }

    public static BowlingPlans Of(IResourceStore resources, bool isTest) => isTest
        ? resources.Shared("BowlingPlans_Test", () => new BowlingPlans(resources, "_Test40", "_Test80"))
        : resources.Shared("BowlingPlans", () => new BowlingPlans(resources, "", ""));

    public IReadOnlyList<BowlerController.BowlerAIGridData> CellsFor(
        BowlerController.BowlerType kind, BowlerController.BowlerArmAndSide armAndSide, bool isRightHander, bool isBallWorn)
    {
        if (kind == BowlerController.BowlerType.kNone)
        {
            return [];
        }
        var row = (isBallWorn ? cellsForWornBall : cells)[(int)kind - 1];
        var isSpinner = kind is BowlerController.BowlerType.kOffSpin or BowlerController.BowlerType.kLegSpin;
        if (!isSpinner)
        {
            // Pace bowlers aim by the side of the stumps that the ball comes from.
            armAndSide = armAndSide is BowlerController.BowlerArmAndSide.kLeftArmRoundTheWicket or BowlerController.BowlerArmAndSide.kRightArmOverTheWicket
                ? BowlerController.BowlerArmAndSide.kRightArmOverTheWicket
                : BowlerController.BowlerArmAndSide.kLeftArmOverTheWicket;
        }
        return Mirrored(armAndSide, isRightHander) switch
        {
            BowlerController.BowlerArmAndSide.kLeftArmRoundTheWicket => row.GridData_LR,
            BowlerController.BowlerArmAndSide.kLeftArmOverTheWicket => row.GridData_LO,
            BowlerController.BowlerArmAndSide.kRightArmRoundTheWicket => row.GridData_RR,
            _ => row.GridData_RO,
        };
    }

    /// <param name="cell">One-based. A cell with no row gives an empty list.</param>
    public IReadOnlyList<BowlerController.BowlerAIDeliveryData> DeliveriesFor(
        BowlerController.BowlerType kind, int cell, BowlerController.BowlerArmAndSide armAndSide, bool isRightHander, bool isBallWorn)
    {
        var rows = isBallWorn ? deliveriesForWornBall : deliveries;
        return cell >= 1 && cell <= rows.Count ? rows[cell - 1].For(kind, Mirrored(armAndSide, isRightHander)) : [];
    }

    /// <summary>To a left-hander a right-arm bowler is what a left-arm one is to a right-hander.</summary>
    private static BowlerController.BowlerArmAndSide Mirrored(BowlerController.BowlerArmAndSide armAndSide, bool isRightHander) =>
        isRightHander ? armAndSide : (BowlerController.BowlerArmAndSide)(((int)armAndSide + 2) % 4);
}
