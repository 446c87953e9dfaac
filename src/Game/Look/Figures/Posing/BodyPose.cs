using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Every bone's joint position and its rotation from the rest pose.</summary>
public sealed class BodyPose
{
    public Vector3[] Positions { get; } = new Vector3[Skeleton.Bones];

    public Quaternion[] Rotations { get; } = new Quaternion[Skeleton.Bones];

    /// <summary>How far each foot and hand falls short of its target.</summary>
    public (float LeftFoot, float RightFoot, float LeftHand, float RightHand) Misses { get; internal set; }

    public Vector3 this[Bone bone] => Positions[(int)bone];

    /// <summary>The centre of a palm, where the ball is held.</summary>
    /// <param name="side">-1 left, 1 right.</param>
    public Vector3 Palm(int side)
    {
        var hand = Skeleton.Hand(side);
        return Positions[hand] + Vector3.Transform((Skeleton.ArmDirection(side) * 0.085f) + (Skeleton.PalmDirection(side) * 0.03f), Rotations[hand]);
    }

    /// <summary>The bat's grip position, and its rotation from hanging straight down facing +z.</summary>
    public (Vector3 Grip, Quaternion Turn) Bat => (Positions[(int)Bone.Bat], Rotations[(int)Bone.Bat]);

    /// <summary>The centre of the blade, with x across it, the face towards +y and the toe towards +z.</summary>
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

    /// <summary>Interpolates between two poses. Limb lengths are preserved only if the poses are close.</summary>
    internal void Mix(BodyPose from, BodyPose to, float share)
    {
        for (var bone = 0; bone < Positions.Length; bone++)
        {
            Positions[bone] = Vector3.Lerp(from.Positions[bone], to.Positions[bone], share);
            Rotations[bone] = Quaternion.Slerp(from.Rotations[bone], to.Rotations[bone], share);
        }
    }
}
