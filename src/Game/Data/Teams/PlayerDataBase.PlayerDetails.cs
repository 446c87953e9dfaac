namespace Sulvaret.Game;

public partial class PlayerDataBase
{
    /// <summary>One player in a squad. The fields are in the same order as the squad files' columns.</summary>
    public record struct PlayerDetails
    {
        /// <summary>Unique across the whole game, since batting and bowling records are keyed by it.</summary>
        public int ID { get; set; }

        public string Name { get; set; }

        /// <summary>The name without initials; empty for null.</summary>
        public static string SurnameOf(string? name) => name is null ? "" : name[(name.LastIndexOf('.') + 1)..].Trim();

        /// <summary>The player with the lowest value is captain.</summary>
        public int CaptainPriority { get; set; }

        public int Nationality { get; set; }

        /// <summary>1 batsman, 2 all-rounder, 3 wicket-keeper, 4 bowler.</summary>
        public int PlayerCategory { get; set; }

        public int BattingHand { get; set; }

        public int TestBattingPosition { get; set; }

        public int ODIBattingPosition { get; set; }

        public int T20BattingPosition { get; set; }

        public int BattingTechnique { get; set; }

        public int BattingTiming { get; set; }

        public int BattingAggression { get; set; }

        public int BatsmanType { get; set; }

        /// <summary>Above 0 for a keeper; the lowest such value keeps wicket.</summary>
        public int WicketkeeperPriority { get; set; }

        public int KeepingSkill { get; set; }

        public int BowlingHand { get; set; }

        public int BowlingType { get; set; }

        public int BowlingSkill { get; set; }

        public int BowlingMovement { get; set; }

        public int BowlingAIType { get; set; }

        public static PlayerDetails CaptainOf(IEnumerable<PlayerDetails> side) => side.MinBy(static player => player.CaptainPriority);

        /// <summary>True if he can be asked to bowl.</summary>
        public readonly bool IsBowler => WicketkeeperPriority <= 0 && BowlingHand != 0 && BowlingType != 0 && BowlingAIType != 0;

        /// <summary>True for a specialist bowler, as opposed to a part-timer.</summary>
        public readonly bool IsFrontlineBowler =>
            IsBowler && (BowlerController.BowlingAIType)BowlingAIType <= BowlerController.BowlingAIType.kFrontlineSpinner;

        public int FieldingRating { get; set; }

        public int HairType { get; set; }

        public int FaceMap { get; set; }

        public int FaceMesh { get; set; }

        public int JerseyNo { get; set; }

        public readonly int BattingRating => (BattingTechnique + BattingTiming + BattingAggression) / 3;

        public readonly int BowlingRating => (BowlingSkill + BowlingMovement) / 2;

        /// <summary>His rating in his main role.</summary>
        public readonly int Rating => PlayerCategory switch
        {
            2 => Math.Max(BattingRating, BowlingRating),
            4 => BowlingRating,
            _ => BattingRating,
        };
    }
}
