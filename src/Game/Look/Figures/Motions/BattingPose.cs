using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>The poses of the parts of a batsman that the ball can hit, in his rig's local space (left is -x, forward is +z).</summary>
/// <param name="Bat">Middle of the blade; +y comes out of its face, +z points to the toe.</param>
/// <param name="Spine">The centre of the torso, with +y along it. The limbs likewise have +y along their bones.</param>
/// <param name="LeftFoot">The ball of the foot.</param>
public readonly record struct BattingPose(
    Pose Bat, Pose Spine, Pose LeftThigh, Pose RightThigh, Pose LeftShin, Pose RightShin, Pose LeftFoot, Pose RightFoot);
