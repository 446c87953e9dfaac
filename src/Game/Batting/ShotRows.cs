using static Sulvaret.Game.BatsmanAnimationData;

namespace Sulvaret.Game;

public static class ShotRows
{
    /// <summary>The row of the shot table that a shot reads: all styles of one kind share the Radical row.</summary>
    public static AnimationIndex GetBalancedEquivalentIndex(this AnimationIndex animationIndex) => (int)animationIndex switch
    {
        >= 0 and < KindsInStyle => animationIndex + KindsInStyle,
        >= 2 * KindsInStyle and < 4 * KindsInStyle => (AnimationIndex)(KindsInStyle + ((int)animationIndex % KindsInStyle)),
        (int)AnimationIndex.kLoftedCoverDrive_Brute_v2 => AnimationIndex.kLoftedCoverDrive_Radical,
        _ => animationIndex,
    };
}
