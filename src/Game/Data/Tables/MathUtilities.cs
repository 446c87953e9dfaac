using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Helpers for 2D and 3D geometry and for random choices.</summary>
public static class MathUtilities
{
    private const float ToDegrees = 57.29578f;

    public static float GetDistanceExcludingYAxis(Vector3 point1, Vector3 point2)
    {
        var x = point1.X - point2.X;
        var z = point1.Z - point2.Z;
        return MathF.Sqrt((x * x) + (z * z));
    }

    public static float GetTimeTakenToTravel(
        Vector3 objectPosition, Vector3 targetPosition, float runningSpeed, float distanceOffset, float timeOffset) =>
        ((GetDistanceExcludingYAxis(objectPosition, targetPosition) - distanceOffset) / runningSpeed) + timeOffset;

    /// <summary>The point on the ground <paramref name="distanceOffset"/> short of the target, but never behind the start.</summary>
    public static Vector3 getPosToMove(Vector3 objectPosition, Vector3 targetPosition, float distanceOffset)
    {
        var distance = GetDistanceExcludingYAxis(objectPosition, targetPosition);
        var part = distance > 0 ? Math.Clamp(1 - (distanceOffset / distance), 0, 1) : 0;
        return new Vector3(
            objectPosition.X + ((targetPosition.X - objectPosition.X) * part),
            0,
            objectPosition.Z + ((targetPosition.Z - objectPosition.Z) * part));
    }

    /// <param name="lineVec">A unit vector.</param>
    public static Vector3 ProjectPointOnLine(Vector3 linePoint, Vector3 lineVec, Vector3 point) =>
        linePoint + (lineVec * Vector3.Dot(point - linePoint, lineVec));

    /// <summary>0 on the segment, 1 before its first end, 2 beyond its second.</summary>
    public static int PointOnWhichSideOfLineSegment(Vector3 linePoint1, Vector3 linePoint2, Vector3 point)
    {
        var line = linePoint2 - linePoint1;
        var toPoint = point - linePoint1;
        if (Vector3.Dot(line, toPoint) <= 0)
        {
            return 1;
        }
        return toPoint.Length() <= line.Length() ? 0 : 2;
    }

    /// <summary>The nearest point on the segment.</summary>
    public static Vector3 ProjectPointOnLineSegment(Vector3 linePoint1, Vector3 linePoint2, Vector3 point)
    {
        var line = linePoint2 - linePoint1;
        var length = line.Length();
        var projected = ProjectPointOnLine(linePoint1, length > 0.00001f ? line / length : Vector3.Zero, point);
        return PointOnWhichSideOfLineSegment(linePoint1, linePoint2, projected) switch
        {
            0 => projected,
            1 => linePoint1,
            _ => linePoint2,
        };
    }

    /// <summary>
    /// The angle in degrees from the vector <paramref name="fromPosition"/> to the line from there to <paramref name="toPosition"/>, about
    /// the downward axis.
    /// </summary>
    public static float GetSignedAngleBetweenVectors(Vector3 fromPosition, Vector3 toPosition)
    {
        var way = toPosition - fromPosition;
        var angle = UnsignedAngle(fromPosition, way);
        return Vector3.Dot(Vector3.Cross(fromPosition, way), -Vector3.UnitY) >= 0 ? angle : -angle;
    }

    /// <summary>The rotation from A to B about an axis, in degrees in the range (-180, 180].</summary>
    public static float GetSignedAngleOfRotation(Quaternion A, Quaternion B, Vector3 axis)
    {
        var turn = B * Quaternion.Inverse(A);
        if (turn.W < 0)
        {
            turn = -turn;
        }
        var about = new Vector3(turn.X, turn.Y, turn.Z);
        var angle = 2 * MathF.Atan2(about.Length(), turn.W) * ToDegrees;
        if (UnsignedAngle(axis, about) > 90)
        {
            angle = -angle;
        }
        angle = Math.Clamp(angle - (360 * MathF.Floor(angle / 360)), 0, 360);
        return angle > 180 ? angle - 360 : angle;
    }

    public static float GetDirection(Vector3 fwd, Vector3 targetDir, Vector3 up) =>
        MathF.Sign(Vector3.Dot(Vector3.Cross(fwd, targetDir), up));

    /// <summary>True unless <paramref name="from"/> is facing away from the other, whose own direction is ignored.</summary>
    public static bool IsObjectFacingEachOther(Transform from, Transform to) => IsObjectFacingEachOther(from, to.Position);

    public static bool IsObjectFacingEachOther(Transform from, Vector3 to)
    {
        var away = from.Position - to;
        var length = away.Length();
        return length <= 0.00001f || Vector3.Dot(away / length, from.Forward) <= 0;
    }

    /// <summary>
    /// Returns a value from <paramref name="start"/> up to but excluding <paramref name="End"/>. The first and last values are half as
    /// likely as the others.
    /// </summary>
    public static int getRandomFromRange(float randomiser, int start, int End) =>
        Math.Clamp(start + (int)MathF.Round(randomiser * (End - start - 1), MidpointRounding.ToEven), start, Math.Max(start, End - 1));

    /// <param name="randomiser">0 to 1. Actors keep theirs for a whole delivery, so that its replay repeats the choice.</param>
    public static T getRandomFromList<T>(float randomiser, IReadOnlyList<T> data) =>
        data[Math.Max(0, (int)MathF.Round((data.Count * randomiser) - 1, MidpointRounding.ToEven))];

    public static void Shuffle<T>(ref List<T> deck)
    {
        var random = World.Current.Random;
        for (var i = 0; i < deck.Count; i++)
        {
            var j = random.Range(i, deck.Count);
            (deck[i], deck[j]) = (deck[j], deck[i]);
        }
    }

    public static void Swap<T>(ref T val1, ref T val2) => (val1, val2) = (val2, val1);

    /// <summary>Returns transparent black if the text isn't a valid colour.</summary>
    public static Color GetColorFromHex(string hex) => Color.TryParse(hex, out var color) ? color : default;

    private static float UnsignedAngle(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * ToDegrees;
    }
}
