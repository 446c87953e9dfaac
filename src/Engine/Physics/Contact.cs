using System.Numerics;

namespace Sulvaret.Engine.Physics;

/// <summary>The start of a contact between two shapes, as reported to the object of <see cref="Own"/>.</summary>
/// <param name="Own">The receiver's shape.</param>
/// <param name="Other">The other shape; actors are told apart by its object's name.</param>
/// <param name="Point">Where they touch.</param>
/// <param name="Normal">Points from the other shape to the receiver's.</param>
public readonly record struct Contact(Collider Own, Collider Other, Vector3 Point, Vector3 Normal)
{
    internal Contact Reversed => new(Other, Own, Point, -Normal);
}
