using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.Ease;

namespace Sulvaret.Game;

/// <summary>A figure's height and build.</summary>
/// <param name="Size">Scale relative to the skeleton's 1.83 m.</param>
public readonly record struct Physique(float Size, Build Build)
{
    public static readonly Physique Usual = new(1, Build.Usual);

    private const float SkeletonHeight = 1.83f;
    private const float Shortest = 1.70f;
    private const float Tallest = 1.95f;

    /// <summary>A player's physique, which is the same in every match.</summary>
    /// <param name="isExact">
    /// True if the bat or hands must line up with the simulation, where everyone is 1.83 m tall. This cuts the height variation to a fifth.
    /// </param>
    public static Physique Of(int player, bool isExact)
    {
        // Two uncorrelated sequences.
        var tall = player * 0.618034f % 1;
        var height = Shortest + ((Tallest - Shortest) * (tall + (player * 0.754878f % 1)) / 2);
        var size = height / SkeletonHeight;
        return new(isExact ? 1 + ((size - 1) / 5) : size, (Build)(player * 7 % 3));
    }

    /// <summary>Reshapes the standard body to the given build.</summary>
    public static SkinnedMesh Shape(SkinnedMesh mesh, Build build) => build == Build.Usual
        ? mesh
        : new SkinnedMesh($"{mesh.Name} {build}", Array.ConvertAll(mesh.Vertices, vertex => vertex with { Position = Move(vertex.Position, build == Build.Slim ? -1 : 1) }), mesh.Indices);

    /// <param name="more">1 broader, -1 narrower.</param>
    private static Vector3 Move(Vector3 point, float more)
    {
        var side = point.X < 0 ? -1 : 1;
        var (shoulder, along) = (Skeleton.Joints[Skeleton.Collar(side) + 1], Skeleton.ArmDirection(side));
        var down = Vector3.Dot(point - shoulder, along);
        var isArm = Smooth(0, 0.10f, down) * Smooth(0.16f, 0.20f, MathF.Abs(point.X));
        var isLeg = Smooth(0.96f, 0.80f, point.Y) * (1 - isArm);
        var arm = AtTrunk(shoulder) + ((point - shoulder - (along * down)) * 0.10f * Smooth(0.53f, 0.40f, down));
        var leg = new Vector3(point.X - (side * 0.097f), 0, point.Z) * (0.06f * Smooth(0.10f, 0.25f, point.Y));
        return point + (more * Vector3.Lerp(Vector3.Lerp(AtTrunk(point), leg, isLeg), arm, isArm));

        // Strongest at the belly, zero at the neck.
        static Vector3 AtTrunk(Vector3 at) =>
            new Vector3(at.X, 0, at.Z) * ((0.045f + (0.025f * Smooth(1.30f, 1.10f, at.Y))) * Smooth(1.52f, 1.42f, at.Y));
    }
}
