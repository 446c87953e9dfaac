namespace Sulvaret.Game;

/// <summary>What happens when a ball that is being moved to a recorded point arrives there.</summary>
public enum BallActionAfterMove
{
    kNone = -1,
    kBatCollision = 0,
    KPadCollision = 1,
    KBodyCollision = 2,
    KWicketCollision = 3,
    KCatchTheBall = 4,
}
