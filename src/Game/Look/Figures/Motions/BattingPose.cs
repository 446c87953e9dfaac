using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>
/// Where the parts of a batsman that a ball can touch are at one moment, in his rig's own frame (left -x, ahead +z).
/// </summary>
/// <param name="Bat">Middle of the blade; +y comes out of its face, +z points to the toe.</param>
/// <param name="Spine">Middle of the trunk, +y along it; likewise the limbs along their bones.</param>
/// <param name="LeftFoot">The ball of the foot.</param>
public readonly record struct BattingPose(
    Pose Bat, Pose Spine, Pose LeftThigh, Pose RightThigh, Pose LeftShin, Pose RightShin, Pose LeftFoot, Pose RightFoot);
