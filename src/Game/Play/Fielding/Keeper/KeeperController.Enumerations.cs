namespace Sulvaret.Game;

public sealed partial class KeeperController
{
    /// <summary>The points below his "SpawnPoints": stances by kind of bowler, then places round the stumps.</summary>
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

    /// <summary>The numbers that his motions report.</summary>
    public enum AnimationEvent
    {
        kNone,
        kAnimationFinished,
        kThrowBallForStumping,
        kCelebrationJump,
    }
}
