using System.Numerics;
using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Graphics;

/// <summary>
/// A rotation followed by a translation. Blending bones in this form preserves the volume of shoulders and twisted
/// wrists.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct DualQuaternion(Quaternion Real, Quaternion Dual)
{
    public static readonly DualQuaternion Identity = new(Quaternion.Identity, default);

    public static DualQuaternion From(Quaternion rotation, Vector3 translation)
    {
        var half = new Quaternion(translation * 0.5f, 0);
        return new DualQuaternion(rotation, half * rotation);
    }

    public Vector3 Move(Vector3 point)
    {
        var shift = Dual * Quaternion.Conjugate(Real) * 2;
        return Vector3.Transform(point, Real) + new Vector3(shift.X, shift.Y, shift.Z);
    }
}
