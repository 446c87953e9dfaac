namespace Sulvaret.Game;

public sealed partial class BowlerController
{
    /// <summary>A pitch cell and its selection weight.</summary>
    public sealed record BowlerAIGridData
    {
        public int cellIndex { get; init; }

        public int weight { get; init; }
    }

    /// <summary>Where one kind of bowler pitches the ball.</summary>
    public sealed record BowlerAIGridLayout
    {
        public int bowlerTypeIndex { get; init; }

        public IReadOnlyList<BowlerAIGridData> GridData_RO { get; init; } = [];

        public IReadOnlyList<BowlerAIGridData> GridData_LR { get; init; } = [];

        public IReadOnlyList<BowlerAIGridData> GridData_LO { get; init; } = [];

        public IReadOnlyList<BowlerAIGridData> GridData_RR { get; init; } = [];
    }

    /// <summary>A delivery and its selection weight.</summary>
    public sealed record BowlerAIDeliveryData
    {
        public int bowlerDeliveryIndex { get; init; }

        public int weight { get; init; }
    }

    /// <summary>The deliveries bowled at one cell, for each kind of bowler.</summary>
    public sealed record BowlerAIDeliveryLayout
    {
        public int gridIndex { get; init; }

        public IReadOnlyList<BowlerAIDeliveryData> Medium_RO { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> Medium_LR { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> Medium_LO { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> Medium_RR { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> FastMedium_RO { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> FastMedium_LR { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> FastMedium_LO { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> FastMedium_RR { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> Fast_RO { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> Fast_LR { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> Fast_LO { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> Fast_RR { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> OffSpin_RO { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> OffSpin_LR { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> OffSpin_LO { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> OffSpin_RR { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> LegSpin_RO { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> LegSpin_LR { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> LegSpin_LO { get; init; } = [];

        public IReadOnlyList<BowlerAIDeliveryData> LegSpin_RR { get; init; } = [];

        /// <param name="armAndSide">As seen by a right-handed striker.</param>
        public IReadOnlyList<BowlerAIDeliveryData> For(BowlerType kind, BowlerArmAndSide armAndSide)
        {
            var (leftRound, leftOver, rightRound, rightOver) = kind switch
            {
                BowlerType.kFast => (Fast_LR, Fast_LO, Fast_RR, Fast_RO),
                BowlerType.kFastMedium or BowlerType.kMediumFast => (FastMedium_LR, FastMedium_LO, FastMedium_RR, FastMedium_RO),
                BowlerType.kMedium => (Medium_LR, Medium_LO, Medium_RR, Medium_RO),
                BowlerType.kOffSpin => (OffSpin_LR, OffSpin_LO, OffSpin_RR, OffSpin_RO),
                BowlerType.kLegSpin => (LegSpin_LR, LegSpin_LO, LegSpin_RR, LegSpin_RO),
                _ => ([], [], [], []),
            };
            return armAndSide switch
            {
                BowlerArmAndSide.kLeftArmRoundTheWicket => leftRound,
                BowlerArmAndSide.kLeftArmOverTheWicket => leftOver,
                BowlerArmAndSide.kRightArmRoundTheWicket => rightRound,
                _ => rightOver,
            };
        }
    }
}
