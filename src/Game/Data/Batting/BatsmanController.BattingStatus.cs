namespace Sulvaret.Game;

public partial class BatsmanController
{
    /// <summary>A batsman's current end, or how he was dismissed. The numeric values are saved.</summary>
    public enum BattingStatus
    {
        kNone = -1,
        kOnStrikerEnd = 0,
        kOnNonStrikerEnd = 1,
        kYetToBat = 2,
        kBowled = 3,
        kOutEdge = 4,
        kCatchOut = 5,
        kLBW = 6,
        kRunOut = 7,
        /// <summary>Only passed to the umpires; recorded as <see cref="kRunOut"/>.</summary>
        kRunOutByKeeper = 8,
        kStumped = 9,
        kCaughtAndBowled = 10,
        kNotOutLBW = 11,
        kOutAfterLBWDRS = 12,
        kNotOutAfterLBWDRS = 13,
        kOutAfterEdgeDRS = 14,
        kNotOutAfterEdgeDRS = 15,
    }

    public enum BatsmanHand
    {
        kNone = 0,
        kRightHand = 1,
        kLeftHand = 2,
    }

    public enum BatsmanType
    {
        None = 0,
        Defensive = 1,
        Balanced = 2,
        Radical = 3,
        Brute = 4,
    }
}
