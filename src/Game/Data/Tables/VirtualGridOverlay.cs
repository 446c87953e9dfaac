namespace Sulvaret.Game;

/// <summary>A grid of square cells, lying on the pitch or standing across it. Cells are numbered from 1, row by row; 0 means outside.</summary>
public sealed class VirtualGridOverlay : Component
{
    public int cellHorizontal;
    public int cellVertical;

    /// <summary>The centre of cell 1, relative to the overlay.</summary>
    public Vector3 startPosition = new(-1.75f, 0.25f, 0);

    public float cellSidesLength = 1;

    /// <summary>True if the columns run towards negative x, for a left-hander.</summary>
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
        // A cell includes its lower-x edge, even when the grid is flipped.
        var column = flipGrid ? (int)MathF.Ceiling(across - 0.5f) : (int)MathF.Floor(across + 0.5f);
        var row = (int)MathF.Floor(up + 0.5f);
        var isInside = column >= 0 && column < cellHorizontal && row >= 0 && row < cellVertical;
        return isInside ? (row * cellHorizontal) + column + 1 : 0;
    }

    /// <summary>A cell's position on the pitch, ignoring the grid's orientation. Returns zero for an invalid cell.</summary>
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
