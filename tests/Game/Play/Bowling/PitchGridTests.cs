using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Bowling;

public class PitchGridTests
{
    [Theory]
    // A 2 x 2 grid of 1 m cells. Each row is x, z, whether mirrored, and the expected cell.
    [InlineData(-1.75f, 0, false, 1)]
    [InlineData(-0.75f, 0, false, 2)]
    [InlineData(-1.75f, 1, false, 3)]
    [InlineData(-2.26f, 0, false, 0)]
    // A point on an edge belongs to the higher cell.
    [InlineData(-1.25f, 0, false, 2)]
    [InlineData(1.75f, 0, true, 1)]
    [InlineData(0.75f, 1, true, 4)]
    [InlineData(1.25f, 0, true, 1)]
    public void A_point_maps_to_the_right_cell_for_either_batting_hand(float x, float z, bool isMirrored, int cell)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var grid = new SceneObject("grid").AddComponent<VirtualGridOverlay>();
        (grid.cellHorizontal, grid.cellVertical, grid.gridDirection) = (2, 2, VirtualGridOverlay.Direction.kDirXZ);
        grid.FlipGrid(isMirrored);

        Assert.Equal(cell, grid.GetPositionOnGrid(new Vector3(x, 0, z)));
        if (cell > 0)
        {
            Assert.Equal(cell, grid.GetPositionOnGrid(grid.GetCellPosition(cell)));
        }
    }
}
