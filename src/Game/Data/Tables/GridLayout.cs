namespace Sulvaret.Game;

/// <summary>The dimensions of a grid whose cells index a table. The scene builds its overlays from these.</summary>
/// <param name="Side">The cell size in metres.</param>
/// <param name="Start">The centre of cell 1, relative to the overlay.</param>
public sealed record GridLayout(int Columns, int Rows, float Side, Vector3 Start, VirtualGridOverlay.Direction Direction)
{
    /// <summary>Where a ball passes the striker. Rows 13 and up are bouncers; 14 and up are also wides.</summary>
    public static readonly GridLayout Striker = new(32, 16, 0.14f, new(-2.17f, 0.07f, 0), VirtualGridOverlay.Direction.kDirXY);

    /// <summary>Where a ball passes the keeper.</summary>
    public static readonly GridLayout Keeper = new(21, 10, 0.25f, new(-2.5f, 0.125f, 0), VirtualGridOverlay.Direction.kDirXY);

    /// <summary>Where the computer's bowlers may pitch the ball.</summary>
    public static readonly GridLayout Pitch = new(6, 50, 0.2f, new(-0.7f, 0.01f, 0.1f), VirtualGridOverlay.Direction.kDirXZ);

    /// <summary>The x position of the striker's grid for a right-hander at his guard.</summary>
    public const float StrikerX = 0.3f;

    public int Cells => Columns * Rows;

    /// <summary>The centre of a zero-based cell, relative to the overlay.</summary>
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
