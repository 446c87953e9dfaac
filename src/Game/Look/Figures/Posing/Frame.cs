namespace Sulvaret.Game;

/// <summary>Rotation and direction helpers for the solver. Angles are in degrees.</summary>
internal static class Frame
{
    public const float ToRadians = MathF.PI / 180;

    public static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * ToRadians);

    public static Quaternion Turn(float heading, float pitch, float roll) =>
        Quaternion.CreateFromYawPitchRoll(heading * ToRadians, pitch * ToRadians, roll * ToRadians);

    public static Vector3 Rotate(Vector3 vector, Quaternion turn) => Vector3.Transform(vector, turn);

    public static Vector3 Unrotate(Vector3 vector, Quaternion turn) => Vector3.Transform(vector, Quaternion.Conjugate(turn));

    /// <summary>In the vertical plane of a heading: 0 hangs down, 90 points ahead, 180 up, -90 back.</summary>
    public static Vector3 Swing(float heading, float swing)
    {
        var (sinSwing, cosSwing) = MathF.SinCos(swing * ToRadians);
        var (sinHeading, cosHeading) = MathF.SinCos(heading * ToRadians);
        return new Vector3(sinHeading * sinSwing, -cosSwing, cosHeading * sinSwing);
    }

    /// <summary>The normalised component of a vector perpendicular to an axis.</summary>
    public static Vector3 Across(Vector3 vector, Vector3 axis)
    {
        vector -= axis * Vector3.Dot(vector, axis);
        var length = vector.Length();
        return length >= 1e-4f
            ? vector / length
            : Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
    }

    /// <summary>The rotation that maps one pair of direction and side vectors onto another.</summary>
    public static Quaternion FromTo(Vector3 direction, Vector3 side, Vector3 toDirection, Vector3 toSide) =>
        Basis(toDirection, toSide) * Quaternion.Conjugate(Basis(direction, side));

    /// <summary>The shortest rotation from one direction to another.</summary>
    public static Quaternion Arc(Vector3 from, Vector3 to)
    {
        var dot = Vector3.Dot(from, to);
        return dot < -0.9999f ? About(Vector3.UnitZ, 180) : Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + dot));
    }

    private static Quaternion Basis(Vector3 direction, Vector3 side)
    {
        side = Across(side, direction);
        var third = Vector3.Cross(direction, side);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            direction.X, direction.Y, direction.Z, 0, side.X, side.Y, side.Z, 0, third.X, third.Y, third.Z, 0, 0, 0, 0, 1));
    }
}
