using System.Numerics;

namespace Sulvaret.Engine.Scene;

/// <summary>Rotations in the world's left-handed sense: heading +90 turns +z into +x, pitch +90 looks straight down.</summary>
public static class Turn
{
    private const float ToRadians = MathF.PI / 180;

    /// <param name="degrees">Pitch (x), heading (y) and roll (z), applied in the order z, x, y.</param>
    public static Quaternion FromAngles(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion FromAngles(float pitch, float heading, float roll = 0) =>
        FromAngles(new Vector3(pitch, heading, roll));

    public static Vector3 ToAngles(Quaternion turn)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, turn);
        var pitch = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));
        var isVertical = MathF.Abs(forward.Y) > 0.99999f;
        var right = Vector3.Transform(Vector3.UnitX, turn);
        var heading = isVertical ? MathF.Atan2(-right.Z, right.X) : MathF.Atan2(forward.X, forward.Z);
        var up = Vector3.Transform(Vector3.UnitY, turn);
        var roll = isVertical ? 0 : MathF.Atan2(right.Y, up.Y);
        return new Vector3(Positive(pitch), Positive(heading), Positive(roll));

        static float Positive(float radians)
        {
            var degrees = radians / ToRadians;
            return degrees < 0 ? degrees + 360 : degrees;
        }
    }

    /// <summary>The rotation that looks along a direction, with no roll.</summary>
    public static Quaternion Looking(Vector3 direction)
    {
        if (direction.LengthSquared() < 1e-12f)
        {
            return Quaternion.Identity;
        }
        direction = Vector3.Normalize(direction);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), MathF.Asin(Math.Clamp(-direction.Y, -1, 1)), 0);
    }

    /// <summary>Heading of a direction in degrees, -180 to 180: 0 is +z, 90 is +x.</summary>
    public static float Heading(Vector3 direction) => MathF.Atan2(direction.X, direction.Z) / ToRadians;

    /// <summary>The shortest turn from one angle to another, -180 to 180 degrees.</summary>
    public static float Between(float from, float to)
    {
        var difference = (to - from) % 360;
        return difference switch
        {
            > 180 => difference - 360,
            < -180 => difference + 360,
            _ => difference,
        };
    }
}
