namespace Sulvaret.Game;

public partial class BatsmanAnimationData
{
    // Columns by direction: Centre, Up, RightUp, Right, RightDown, Down, LeftDown, Left, LeftUp. Rows by shot type.
    private static readonly AnimationIndex[][] Balanced = Rows(
        [64, 71, 72, 61, 67, 65, 66, 60, 70],
        [62, 59, 78, 74, 76, 81, 75, 63, 80],
        [68, 79, 69, 77, 57, 58, 56, 73, 82]);

    // Footwork: back foot, front foot, down the pitch.
    private static readonly AnimationIndex[][][] BalancedPro =
    [
        Rows(
            [59, 59, 132, 61, 61, 62, 60, 60, 144],
            [59, 59, 140, 143, 142, 62, 141, 80, 70],
            [145, 59, 69, 112, 147, 145, 146, 148, 82]),
        Rows(
            [64, 64, 72, 131, 67, 65, 66, 127, 70],
            [81, 59, 72, 74, 76, 81, 75, 63, 83],
            [68, 79, 138, 77, 136, 133, 135, 73, 139]),
        Rows(
            [119, 118, 123, 123, 120, 119, 121, 122, 122],
            [119, 118, 123, 123, 120, 119, 121, 122, 122],
            [58, 118, 126, 126, 57, 58, 56, 125, 125]),
    ];

    /// <summary>Shot by [shot type][direction].</summary>
    public IReadOnlyList<AnimationIndex[]> m_ShotMatrix_Balanced => Balanced;

    /// <summary>Shot by [footwork][shot type][direction].</summary>
    public IReadOnlyList<AnimationIndex[][]> m_ShotMatrix_Balanced_Pro => BalancedPro;

    private static AnimationIndex[][] Rows(params int[][] rows) =>
        [.. rows.Select(row => row.Select(index => (AnimationIndex)index).ToArray())];
}
