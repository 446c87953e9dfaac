namespace Sulvaret.Game;

public partial class Ball
{
    public enum CurrentBallState
    {
        kNone = -1,
        InBowlerView = 0,
        PostBounce = 1,
        InKeeperView = 2,
        InFielderView = 3,
        InFielderHandsVicinity = 4,
        FielderThrow = 5,
        PostFielderThrow = 6,
        KeeperEdge = 7,
        StumpHitAfterCollision = 8,
    }

    public enum BatCollisionType
    {
        NONE = 0,
        BACK_SURFACE = 1,
        FRONT_SURFACE = 2,
        OUTSIDE_EDGE = 3,
        INSIDE_EDGE = 4,
        TOP_EDGE = 5,
        BOTTOM_EDGE = 6,
        BODY = 7,
    }

    /// <summary>Where a fielder's throw goes: the stumps themselves, or the hands waiting at them.</summary>
    public enum ThrowType
    {
        kNone = 0,
        kDirectThrowAtKeeperStump = 1,
        kDirectThrowAtBowlerStump = 2,
        kDirectThrowAtKeeperHands = 3,
        kDirectThrowAtBowlerHands = 4,
    }

    public enum BowlerType
    {
        None = 0,
        Fast = 1,
        Spin = 2,
    }

    public enum BallLengthCategory
    {
        None = 0,
        Yorker = 1,
        Fuller = 2,
        Good = 3,
        Short = 4,
    }

    public enum BallLineCategory
    {
        None = 0,
        OffSide = 1,
        ExtremeOffSide = 2,
        Straight = 3,
        LegSide = 4,
        ExtremeLegSide = 5,
    }

    public enum BallHeightAtBatsman
    {
        None = 0,
        UptoPad = 1,
        BetweenKneeAndWaist = 2,
        BetweenWaistAndChest = 3,
        AboveChest = 4,
        BetweenChestAndHead = 5,
        AboveHead = 6,
    }
}
