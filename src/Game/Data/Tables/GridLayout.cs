namespace Sulvaret.Game;

/// <summary>Size of a grid of cells by which a table's rows are looked up; the scene lays its overlays from these.</summary>
/// <param name="Side">A cell's side, metres.</param>
/// <param name="Start">Centre of cell 1 from the overlay's place.</param>
public sealed record GridLayout(int Columns, int Rows, float Side, Vector3 Start, VirtualGridOverlay.Direction Direction)
{
    /// <summary>Where a ball passes the striker. Its rows 13 and up are bouncers, 14 and up are wides as well.</summary>
    public static readonly GridLayout Striker = new(32, 16, 0.14f, new(-2.17f, 0.07f, 0), VirtualGridOverlay.Direction.kDirXY);

    /// <summary>Where a ball passes the keeper.</summary>
    public static readonly GridLayout Keeper = new(21, 10, 0.25f, new(-2.5f, 0.125f, 0), VirtualGridOverlay.Direction.kDirXY);

    /// <summary>Where the computer's bowlers may pitch the ball.</summary>
    public static readonly GridLayout Pitch = new(6, 50, 0.2f, new(-0.7f, 0.01f, 0.1f), VirtualGridOverlay.Direction.kDirXZ);

    /// <summary>x of the striker's grid while a right-hander stands at his guard.</summary>
    public const float StrikerX = 0.3f;

    public int Cells => Columns * Rows;

    /// <summary>Centre of a cell, counted from 0, from the overlay's place.</summary>
    public Vector3 Centre(int cell)
    {
        var (row, column) = Math.DivRem(cell, Columns);
        return Start + (Direction == VirtualGridOverlay.Direction.kDirXZ
            ? new Vector3(column * Side, 0, row * Side)
            : new Vector3(column * Side, row * Side, 0));
    }

    public void Lay(VirtualGridOverlay overlay)
    {
        overlay.cellHorizontal = Columns;
        overlay.cellVertical = Rows;
        overlay.cellSidesLength = Side;
        overlay.startPosition = Start;
        overlay.gridDirection = Direction;
        overlay.FlipGrid(overlay.flipGrid);
    }
}
