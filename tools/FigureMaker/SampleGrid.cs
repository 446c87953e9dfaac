namespace Sulvaret.FigureMaker;

/// <summary>A distance function's values at the corners of evenly spaced cells; below zero is inside.</summary>
internal sealed class SampleGrid
{
    private readonly float[] values;
    private readonly Vector3 low;
    private readonly float cell;

    public SampleGrid(Func<Vector3, float> field, Vector3 low, Vector3 high, float cell)
    {
        (this.low, this.cell) = (low, cell);
        var size = (high - low) / cell;
        (CountX, CountY, CountZ) = ((int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2);
        values = new float[CountX * CountY * CountZ];
        Parallel.For(0, CountZ, z =>
        {
            for (var y = 0; y < CountY; y++)
            {
                for (var x = 0; x < CountX; x++)
                {
                    values[At(x, y, z)] = field(low + (new Vector3(x, y, z) * cell));
                }
            }
        });
    }

    public int CountX { get; }

    public int CountY { get; }

    public int CountZ { get; }

    public int Count => values.Length;

    public int At(int x, int y, int z) => (((z * CountY) + y) * CountX) + x;

    public bool IsInside(int x, int y, int z) => values[At(x, y, z)] < 0;

    /// <summary>
    /// The mean of the points where a cell's edges cross the surface, or null if none do. The cell is given by its
    /// lowest corner.
    /// </summary>
    public Vector3? MeanCrossing(int x, int y, int z)
    {
        var sum = Vector3.Zero;
        var count = 0;
        for (var edge = 0; edge < 12; edge++)
        {
            var (axis, corner) = (edge / 4, edge & 3);
            var from = Vector3.Zero;
            from[(axis + 1) % 3] = corner & 1;
            from[(axis + 2) % 3] = corner >> 1;
            var to = from;
            to[axis] = 1;
            var a = values[At(x + (int)from.X, y + (int)from.Y, z + (int)from.Z)];
            var b = values[At(x + (int)to.X, y + (int)to.Y, z + (int)to.Z)];
            if (a < 0 != b < 0)
            {
                sum += Vector3.Lerp(from, to, a / (a - b));
                count++;
            }
        }
        return count > 0 ? low + ((new Vector3(x, y, z) + (sum / count)) * cell) : null;
    }
}
