namespace Sulvaret.Game;

/// <summary>What happens to a ball that was moved onto a recorded point, when it gets there.</summary>
public enum BallActionAfterMove
{
    kNone = -1,
    kBatCollision = 0,
    KPadCollision = 1,
    KBodyCollision = 2,
    KWicketCollision = 3,
    KCatchTheBall = 4,
}
