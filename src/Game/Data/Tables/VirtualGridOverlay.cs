namespace Sulvaret.Game;

/// <summary>
/// A grid of equal square cells over the pitch or across it. Cells count from 1, row by row; 0 is outside.
/// </summary>
public sealed class VirtualGridOverlay : Component
{
    public int cellHorizontal;
    public int cellVertical;

    /// <summary>Centre of cell 1, from the overlay's own place.</summary>
    public Vector3 startPosition = new(-1.75f, 0.25f, 0);

    public float cellSidesLength = 1;

    /// <summary>Columns run towards negative x, as a left-hander sees them.</summary>
    public bool flipGrid;

    public Direction gridDirection;

    public enum Direction
    {
        /// <summary>Rows run up: the grid stands across the pitch.</summary>
        kDirXY,

        /// <summary>Rows run along the pitch: the grid lies on it.</summary>
        kDirXZ,
    }

    protected override void OnStarted() => FlipGrid(flipGrid);

    /// <summary>Mirrors the grid about x = 0.</summary>
    public void FlipGrid(bool bFlip)
    {
        flipGrid = bFlip;
        startPosition.X = bFlip ? MathF.Abs(startPosition.X) : -MathF.Abs(startPosition.X);
    }

    public int GetPositionOnGrid(Vector3 target)
    {
        var local = target - Transform.Position - startPosition;
        var across = (flipGrid ? -local.X : local.X) / cellSidesLength;
        var up = (gridDirection == Direction.kDirXZ ? local.Z : local.Y) / cellSidesLength;
        // A cell owns its lower edge, also where the columns run towards negative x and the lower edge comes last.
        var column = flipGrid ? (int)MathF.Ceiling(across - 0.5f) : (int)MathF.Floor(across + 0.5f);
        var row = (int)MathF.Floor(up + 0.5f);
        var isInside = column >= 0 && column < cellHorizontal && row >= 0 && row < cellVertical;
        return isInside ? (row * cellHorizontal) + column + 1 : 0;
    }

    /// <summary>A cell's place on the pitch, whichever way the grid lies; zero for a cell that is not there.</summary>
    public Vector3 GetCellPosition(int cell)
    {
        if (cell < 1 || cell > cellHorizontal * cellVertical)
        {
            return Vector3.Zero;
        }
        var (row, column) = Math.DivRem(cell - 1, cellHorizontal);
        var across = (flipGrid ? -column : column) * cellSidesLength;
        return Transform.Position + startPosition + new Vector3(across, 0, row * cellSidesLength);
    }
}
