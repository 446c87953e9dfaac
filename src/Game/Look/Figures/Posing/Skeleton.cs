namespace Sulvaret.Game;

/// <summary>The joints' rest positions: a 1.83 m figure facing +z with the arms 45 degrees down. A side is -1 for left or 1 for right.</summary>
internal static class Skeleton
{
    public const int Bones = 29;
    public const float UpperArm = 0.285f;
    public const float Forearm = 0.255f;

    /// <summary>The distance between the hands on the bat handle.</summary>
    public const float HandsApart = 0.115f;

    public static readonly int[] Parents =
    [
        -1, 0, 1, 2, 3, 4, 3, 6, 7, 8, 9, 10, 9, 3, 13, 14, 15, 16, 17, 16, 0, 20, 21, 22, 0, 24, 25, 26, -1,
    ];

    public static readonly Vector3[] Joints = FindJoints();

    public static readonly float Thigh = Length((int)Bone.LeftThigh);
    public static readonly float Shin = Length((int)Bone.LeftShin);

    /// <summary>Where the arm points at rest.</summary>
    public static Vector3 ArmDirection(int side) => new(side * 0.70711f, -0.70711f, 0);

    /// <summary>Where the palm faces at rest.</summary>
    public static Vector3 PalmDirection(int side) => new(-side * 0.70711f, -0.70711f, 0);

    public static int Collar(int side) => side < 0 ? (int)Bone.LeftCollar : (int)Bone.RightCollar;

    public static int Hand(int side) => Collar(side) + 3;

    public static int Leg(int side) => side < 0 ? (int)Bone.LeftThigh : (int)Bone.RightThigh;

    private static float Length(int bone) => (Joints[bone + 1] - Joints[bone]).Length();

    private static Vector3[] FindJoints()
    {
        var joints = new Vector3[Bones];
        joints[(int)Bone.Pelvis] = new Vector3(0, 0.97f, 0);
        joints[(int)Bone.LowerSpine] = new Vector3(0, 1.07f, -0.01f);
        joints[(int)Bone.UpperSpine] = new Vector3(0, 1.19f, -0.01f);
        joints[(int)Bone.Chest] = new Vector3(0, 1.31f, -0.01f);
        joints[(int)Bone.Neck] = new Vector3(0, 1.52f, -0.015f);
        joints[(int)Bone.Head] = new Vector3(0, 1.60f, 0.005f);
        foreach (var side in (int[])[-1, 1])
        {
            var (arm, along) = (Collar(side), ArmDirection(side));
            joints[arm] = new Vector3(side * 0.025f, 1.46f, 0.01f);
            joints[arm + 1] = new Vector3(side * 0.190f, 1.455f, -0.015f);
            joints[arm + 2] = joints[arm + 1] + (along * UpperArm);
            joints[arm + 3] = joints[arm + 2] + (along * Forearm);
            joints[arm + 4] = joints[arm + 3] + (along * 0.092f);
            joints[arm + 5] = joints[arm + 4] + (along * 0.038f);
            joints[arm + 6] = joints[arm + 3] + (along * 0.022f) + new Vector3(0, 0, 0.025f);
            var leg = Leg(side);
            joints[leg] = new Vector3(side * 0.092f, 0.945f, 0);
            joints[leg + 1] = new Vector3(side * 0.097f, 0.505f, 0.01f);
            joints[leg + 2] = new Vector3(side * 0.10f, 0.085f, -0.02f);
            joints[leg + 3] = new Vector3(side * 0.105f, 0.025f, 0.115f);
        }
        return joints;
    }
}
