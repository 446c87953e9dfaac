using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Where every bone is: its joint and its turn from the rest position.</summary>
public sealed class BodyPose
{
    public Vector3[] Positions { get; } = new Vector3[Skeleton.Bones];

    public Quaternion[] Rotations { get; } = new Quaternion[Skeleton.Bones];

    /// <summary>How far feet and hands stay short of where they should be, left before right.</summary>
    public (float LeftFoot, float RightFoot, float LeftHand, float RightHand) Misses { get; internal set; }

    public Vector3 this[Bone bone] => Positions[(int)bone];

    /// <summary>The middle of a palm, where a ball lies.</summary>
    /// <param name="side">-1 left, 1 right.</param>
    public Vector3 Palm(int side)
    {
        var hand = Skeleton.Hand(side);
        return Positions[hand] + Vector3.Transform((Skeleton.ArmDirection(side) * 0.085f) + (Skeleton.PalmDirection(side) * 0.03f), Rotations[hand]);
    }

    /// <summary>The bat: its grip, and the turn from a bat that hangs down with its face to +z.</summary>
    public (Vector3 Grip, Quaternion Turn) Bat => (Positions[(int)Bone.Bat], Rotations[(int)Bone.Bat]);

    /// <summary>The middle of the blade; x runs across it, the face looks to +y and the toe is at +z.</summary>
    public Pose Blade
    {
        get
        {
            var (grip, turn) = Bat;
            return new Pose(grip + Vector3.Transform(new Vector3(0, -PoseTrack.GripToMiddle, 0), turn), turn * PoseTrack.BatAxes);
        }
    }

    internal void Copy(BodyPose other)
    {
        other.Positions.CopyTo(Positions, 0);
        other.Rotations.CopyTo(Rotations, 0);
    }

    /// <summary>Becomes what lies between two poses; limbs stay as long as they are only for poses close together.</summary>
    internal void Mix(BodyPose from, BodyPose to, float share)
    {
        for (var bone = 0; bone < Positions.Length; bone++)
        {
            Positions[bone] = Vector3.Lerp(from.Positions[bone], to.Positions[bone], share);
            Rotations[bone] = Quaternion.Slerp(from.Rotations[bone], to.Rotations[bone], share);
        }
    }
}
