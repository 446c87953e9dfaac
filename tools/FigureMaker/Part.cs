namespace Sulvaret.FigureMaker;

/// <summary>One closed piece of a figure: a garment, a limb, a piece of gear.</summary>
/// <param name="Cell">Sampling size; see <see cref="Surface.Around"/>.</param>
/// <param name="Triangles">The triangle count needed for full detail.</param>
internal sealed record Part(string Name, Func<Vector3, float> Field, Vector3 Low, Vector3 High, float Cell, int Triangles)
{
    /// <summary>Texture coordinates for a point, given whether its triangle is on the front.</summary>
    public required Func<Vector3, bool, Vector2> Picture { get; init; }

    /// <summary>The bone weights at a point.</summary>
    public required Func<Vector3, float[]> Weights { get; init; }

    /// <summary>A linear colour, multiplied with the texture.</summary>
    public Func<Vector3, Vector3> Color { get; init; } = _ => Vector3.One;

    public float Gloss { get; init; } = 0.06f;

    /// <summary>The fraction of <see cref="Triangles"/> used in the close-up mesh.</summary>
    public float NearDetail { get; init; } = 0.8f;

    /// <summary>The strength of the baked ambient occlusion.</summary>
    public float Shade { get; init; } = 1;

    public Func<Vector3, bool>? IsHidden { get; init; }

    /// <summary>Decides from a triangle's normal and position whether it uses the front texture region.</summary>
    public Func<Vector3, Vector3, bool> IsFront { get; init; } = static (facing, _) => facing.Z >= 0;

    /// <summary>The distance over which normals are smoothed. A large value makes cloth look soft.</summary>
    public float Softness { get; init; } = 0.003f;
}
