namespace Sulvaret.FigureMaker;

/// <summary>One closed piece of a figure: a garment, a limb, a piece of gear.</summary>
/// <param name="Cell">Sampling size; see <see cref="Surface.Around"/>.</param>
/// <param name="Triangles">How many would show every bend of it.</param>
internal sealed record Part(string Name, Func<Vector3, float> Field, Vector3 Low, Vector3 High, float Cell, int Triangles)
{
    /// <summary>Place in the player's picture, by position and by whether the triangle is a front one.</summary>
    public required Func<Vector3, bool, Vector2> Picture { get; init; }

    /// <summary>Shares of the bones at a point.</summary>
    public required Func<Vector3, float[]> Weights { get; init; }

    /// <summary>Colours in amounts of light, multiplied with the picture.</summary>
    public Func<Vector3, Vector3> Color { get; init; } = _ => Vector3.One;

    public float Gloss { get; init; } = 0.06f;

    /// <summary>Share of its triangles that a part keeps close up.</summary>
    public float NearDetail { get; init; } = 0.8f;

    /// <summary>How much of the shade that the rest casts is painted on.</summary>
    public float Shade { get; init; } = 1;

    public Func<Vector3, bool>? IsHidden { get; init; }

    /// <summary>Whether a triangle takes the first of two pictures, by where it looks and where it lies.</summary>
    public Func<Vector3, Vector3, bool> IsFront { get; init; } = static (facing, _) => facing.Z >= 0;

    /// <summary>Width over which the surface's bends are seen: wide for cloth, which then looks smooth.</summary>
    public float Softness { get; init; } = 0.003f;
}
