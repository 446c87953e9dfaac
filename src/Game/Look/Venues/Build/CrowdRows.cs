using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Draws spectators as one upright strip per row of seats, and the shader puts a person in each seat. That way thousands of people cost
/// only a few hundred triangles.
/// </summary>
internal sealed class CrowdRows
{
    public const float PersonHeight = 1.9f;

    private const float PieceAngle = 4;

    // The row number tells the shader the kind of row, since only seating has aisles.
    private const int FirstBalconyRow = 1000;
    private const int FirstGrassRow = 2000;

    private readonly List<Row> rows = [];

    public void AddArc(float from, float to, float offset, float height, int tier, float share, bool isOnGrass)
    {
        var pieces = Math.Max(1, (int)((to - from) / PieceAngle));
        var line = new Vector3[pieces + 1];
        for (var i = 0; i <= pieces; i++)
        {
            line[i] = GroundPlan.Place(from + 0.3f + ((to - from - 0.6f) * i / pieces), offset, height);
        }
        Add(line, GroundPlan.ArcLength(to - from, offset), tier, share, isOnGrass ? FirstGrassRow : 0);
    }

    /// <summary>A straight row on a balcony.</summary>
    public void AddLine(Vector3 left, Vector3 right, int tier, float share) =>
        Add([left, right], Vector3.Distance(left, right), tier, share, FirstBalconyRow);

    /// <summary>Builds one mesh with the rows ordered back to front, which is correct for any camera inside the ground.</summary>
    public Mesh ToMesh()
    {
        var mesh = new MeshDraft();
        rows.Sort(static (a, b) => a.Tier != b.Tier ? b.Tier.CompareTo(a.Tier) : b.Distance.CompareTo(a.Distance));
        for (var number = 0; number < rows.Count; number++)
        {
            var (line, seats, _, share, firstNumber, _) = rows[number];
            for (var i = 0; i < line.Length; i++)
            {
                var (seat, row) = (seats * i / (float)(line.Length - 1), number + firstNumber);
                var towardsField = Vector3.Normalize(-line[i] with { Y = 0 });
                var normal = Vector3.Normalize((towardsField * 0.7f) + (Vector3.UnitY * 0.6f));
                var taken = Rgba.White.WithAlpha(share);
                mesh.Add(new MeshVertex(line[i], normal, new Vector3(seat, 1, row), Rgba.White, taken));
                mesh.Add(new MeshVertex(line[i] + new Vector3(0, PersonHeight, 0), normal, new Vector3(seat, 0, row), Rgba.White, taken));
                if (i > 0)
                {
                    var last = mesh.Count - 4;
                    mesh.Quad(last, last + 1, last + 3, last + 2);
                }
            }
        }
        return mesh.ToMesh("crowd");
    }

    private void Add(Vector3[] line, float length, int tier, float share, int firstNumber)
    {
        var seats = (int)(length / (firstNumber == FirstGrassRow ? CrowdPictures.GrassWidth : CrowdPictures.SeatWidth));
        rows.Add(new Row(line, seats, tier, share, firstNumber, line[0].Length()));
    }

    private readonly record struct Row(Vector3[] Line, int Seats, int Tier, float Share, int FirstNumber, float Distance);
}
