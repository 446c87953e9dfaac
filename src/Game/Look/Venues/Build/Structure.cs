using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Collects the walls of a venue into one mesh.</summary>
internal sealed class Structure
{
    // The degrees of a curved wall covered by one segment.
    private const float PieceAngle = 4;

    // One tile of the window texture is one storey high.
    private const float StoreyHeight = 3.7f;

    private static readonly Rgba Eaves = Rgba.Hex(0xd8d0bc);

    private readonly MeshDraft mesh = new();

    public Mesh ToMesh(string name) => mesh.ToMesh(name);

    /// <summary>A quad with its corners clockwise as seen from the front.</summary>
    /// <param name="uv">Left, top, right and bottom in the texture.</param>
    public void Quad(Vector3 lowerLeft, Vector3 upperLeft, Vector3 upperRight, Vector3 lowerRight, in Coat coat, Vector4? uv = null)
    {
        var normal = Vector3.Normalize(Vector3.Cross(upperRight - lowerLeft, lowerRight - upperLeft));
        var (place, first) = (uv ?? new Vector4(0, 0, 1, 1), mesh.Count);
        Add(lowerLeft, normal, place.X, place.W, coat);
        Add(upperLeft, normal, place.X, place.Y, coat);
        Add(upperRight, normal, place.Z, place.Y, coat);
        Add(lowerRight, normal, place.Z, place.W, coat);
        mesh.Quad(first, first + 1, first + 2, first + 3);
    }

    /// <summary>A flag fixed along its left edge, which flutters more towards the right.</summary>
    public void Cloth(Vector3 upperLeft, Vector3 toRight, float height, Rgba color)
    {
        const int pieces = 4;
        var down = new Vector3(0, -height, 0);
        for (var i = 0; i < pieces; i++)
        {
            var (from, to) = (i / (float)pieces, (i + 1f) / pieces);
            var (left, right) = (upperLeft + (toRight * from), upperLeft + (toRight * to));
            Quad(left + down, left, right, right + down, new Coat(color, Surface.Flag, 0.15f), new Vector4(from, 0, to, 1));
            var corners = mesh.Vertices[^4..];
            for (var corner = 0; corner < 4; corner++)
            {
                // Light thin cloth from the sky, whichever way it hangs.
                corners[corner] = corners[corner] with
                {
                    Normal = Vector3.UnitY, Light = new Rgba(0, 0, 0, (byte)((corner is 0 or 1 ? from : to) * 255)),
                };
            }
        }
    }

    /// <summary>An upright tree billboard. Its normals point mostly up, so the leaves are lit from above whichever way it faces.</summary>
    public void Tree(Vector3 foot, Vector3 half, float height, in Coat coat, Vector4 uv)
    {
        var top = new Vector3(0, height, 0);
        Quad(foot - half, foot - half + top, foot + half + top, foot + half, coat, uv);
        foreach (ref var corner in mesh.Vertices[^4..])
        {
            corner = corner with { Normal = Vector3.Normalize((corner.Normal * 0.35f) + Vector3.UnitY) };
        }
    }

    /// <summary>A curved wall around part of the field, between two edges given as (offset from the rope, height).</summary>
    /// <param name="bottom">The texture's v coordinate at the lower edge, in tiles.</param>
    public void Sweep(float from, float to, Vector2 lower, Vector2 upper, in Coat coat, float top = 0, float bottom = 1)
    {
        var pieces = Math.Max(1, (int)MathF.Round((to - from) / PieceAngle));
        var tilesPerDegree = GroundPlan.ArcLength(1, (lower.X + upper.X) / 2) / coat.Tile;
        for (var i = 0; i < pieces; i++)
        {
            var (left, right) = (from + ((to - from) * i / pieces), from + ((to - from) * (i + 1) / pieces));
            Quad(
                GroundPlan.Place(left, lower.X, lower.Y), GroundPlan.Place(left, upper.X, upper.Y),
                GroundPlan.Place(right, upper.X, upper.Y), GroundPlan.Place(right, lower.X, lower.Y),
                coat, new Vector4((left - from) * tilesPerDegree, top, (right - from) * tilesPerDegree, bottom));
        }
    }

    /// <summary>A box with no bottom face.</summary>
    /// <param name="heading">The box's heading from the centre of the field; its front faces inwards.</param>
    /// <param name="half">Half its width, height and depth.</param>
    public void Box(Vector3 centre, Vector3 half, float heading, in Coat coat)
    {
        var (right, up, back) = (GroundPlan.Right(heading) * half.X, Vector3.UnitY * half.Y, GroundPlan.Outward(heading) * half.Z);
        var (across, deep, rows) = (half.X * 2 / coat.Tile, half.Z * 2 / coat.Tile, half.Y * 2 / (coat.Surface is Surface.Glass or Surface.Housefront ? StoreyHeight : coat.Tile));
        if (coat.Surface == Surface.Plain)
        {
            (across, deep, rows) = (1, 1, 1);
        }
        Side(-back, right, up, across, coat);
        Side(back, -right, up, across, coat);
        Side(right, back, up, deep, coat);
        Side(-right, -back, up, deep, coat);
        Side(up, right, back, across, coat);

        void Side(Vector3 front, Vector3 toRight, Vector3 toTop, float tiles, in Coat coat) => Quad(
            centre + front - toRight - toTop, centre + front - toRight + toTop, centre + front + toRight + toTop, centre + front + toRight - toTop,
            coat, new Vector4(0, 0, tiles, rows));
    }

    /// <summary>An upright, double-sided quad.</summary>
    public void Post(Vector3 foot, float height, float width, float heading, in Coat coat)
    {
        var (right, up) = (GroundPlan.Right(heading) * width / 2, new Vector3(0, height, 0));
        Quad(foot - right, foot - right + up, foot + right + up, foot + right, coat);
    }

    /// <summary>A roof that slopes up from all four sides to a ridge.</summary>
    public void HippedRoof(Vector3 centre, Vector2 half, float rise, float heading, in Coat coat)
    {
        var (right, back) = (GroundPlan.Right(heading) * half.X, GroundPlan.Outward(heading) * half.Y);
        var inset = MathF.Min(half.Y * 0.7f, half.X);
        var ridge = GroundPlan.Right(heading) * (half.X - inset);
        var top = centre + new Vector3(0, rise, 0);
        var (tilesAcross, tilesDeep) = (half.X * 2 / coat.Tile, half.Y * 2 / coat.Tile);
        Quad(centre - right + back, centre - right - back, centre + right - back, centre + right + back, new Coat(Eaves));
        Quad(centre - right - back, top - ridge, top + ridge, centre + right - back, coat, new Vector4(0, 0, tilesAcross, 2));
        Quad(centre + right + back, top + ridge, top - ridge, centre - right + back, coat, new Vector4(0, 0, tilesAcross, 2));
        Quad(centre - right + back, top - ridge, top - ridge, centre - right - back, coat, new Vector4(0, 0, tilesDeep, 2));
        Quad(centre + right - back, top + ridge, top + ridge, centre + right + back, coat, new Vector4(0, 0, tilesDeep, 2));
    }

    private void Add(Vector3 position, Vector3 normal, float u, float v, in Coat coat) => mesh.Add(new MeshVertex(
        position, normal, new Vector3(u, v, (float)coat.Surface), coat.Color.WithAlpha(coat.Glow), Rgba.Clear));
}
