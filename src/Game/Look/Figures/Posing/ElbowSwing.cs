using static Sulvaret.Game.Frame;

namespace Sulvaret.Game;

/// <summary>
/// Limits an elbow's speed. Postures specify only the hands, so the solver can flip an elbow to the other side of the arm between frames.
/// </summary>
internal sealed class ElbowSwing
{
    private const float Fastest = 1100;

    // In chest space; null after a teleport.
    private readonly Vector3?[] last = new Vector3?[2];

    public void Reset() => last.AsSpan().Clear();

    public void Advance(float seconds, BodyPose body)
    {
        for (var index = 0; index < last.Length; index++)
        {
            var upperArm = Skeleton.Collar(index == 0 ? -1 : 1) + 1;
            var chest = body.Rotations[(int)Bone.Chest];
            var shoulder = body.Positions[upperArm];
            var elbow = body.Positions[upperArm + 1] - shoulder;
            var axis = Vector3.Normalize(body.Positions[upperArm + 2] - shoulder);
            if (last[index] is { } before && seconds > 0)
            {
                var (from, to) = (Across(Rotate(before, chest), axis), Across(elbow, axis));
                var turn = MathF.Atan2(Vector3.Dot(Vector3.Cross(from, to), axis), Vector3.Dot(from, to)) / ToRadians;
                var held = turn - Math.Clamp(turn, -Fastest * seconds, Fastest * seconds);
                if (MathF.Abs(held) > 0.1f)
                {
                    var back = About(axis, -held);
                    elbow = Rotate(elbow, back);
                    body.Positions[upperArm + 1] = shoulder + elbow;
                    body.Rotations[upperArm] = back * body.Rotations[upperArm];
                    body.Rotations[upperArm + 1] = back * body.Rotations[upperArm + 1];
                }
            }
            last[index] = Unrotate(Across(elbow, axis), chest);
        }
    }
}
