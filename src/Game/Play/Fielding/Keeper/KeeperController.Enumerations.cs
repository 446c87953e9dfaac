namespace Sulvaret.Game;

public sealed partial class KeeperController
{
    /// <summary>The points under the keeper's "SpawnPoints": stances for each kind of bowler, then positions round the stumps.</summary>
    public enum ReferencePosition
    {
        kNone = -1,
        kSpin,
        kMedium,
        kFast,
        kUp_PositionAroundStump,
        kRightUp_PositionAroundStump,
        kRight_PositionAroundStump,
        kLeftDown_PositionAroundStump,
        kDown_PositionAroundStump,
        kRightDown_PositionAroundStump,
        kLeft_PositionAroundStump,
        kLeftUp_PositionAroundStump,
        kStumpingPosition,
    }

    /// <summary>Event IDs raised by the keeper's animations.</summary>
    public enum AnimationEvent
    {
        kNone,
        kAnimationFinished,
        kThrowBallForStumping,
        kCelebrationJump,
    }
}
