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

    private static readonly AnimationIndex[][] Defensive = InStyle(Balanced, AnimationIndex.kAdvancedOffDrive_Defensive);
    private static readonly AnimationIndex[][] Radical = InStyle(Balanced, AnimationIndex.kAdvancedOffDrive_Radical);
    private static readonly AnimationIndex[][] Brute = InStyle(Balanced, AnimationIndex.kAdvancedOffDrive_Brute);
    private static readonly AnimationIndex[][][] DefensivePro = ProInStyle(AnimationIndex.kAdvancedOffDrive_Defensive);
    private static readonly AnimationIndex[][][] RadicalPro = ProInStyle(AnimationIndex.kAdvancedOffDrive_Radical);
    private static readonly AnimationIndex[][][] BrutePro = ProInStyle(AnimationIndex.kAdvancedOffDrive_Brute);

    /// <summary>Shot by [shot type][direction].</summary>
    public IReadOnlyList<AnimationIndex[]> m_ShotMatrix_Balanced => Balanced;

    public IReadOnlyList<AnimationIndex[]> m_ShotMatrix_Defensive => Defensive;

    public IReadOnlyList<AnimationIndex[]> m_ShotMatrix_Radical => Radical;

    public IReadOnlyList<AnimationIndex[]> m_ShotMatrix_Brute => Brute;

    /// <summary>Shot by [footwork][shot type][direction].</summary>
    public IReadOnlyList<AnimationIndex[][]> m_ShotMatrix_Balanced_Pro => BalancedPro;

    public IReadOnlyList<AnimationIndex[][]> m_ShotMatrix_Defensive_Pro => DefensivePro;

    public IReadOnlyList<AnimationIndex[][]> m_ShotMatrix_Radical_Pro => RadicalPro;

    public IReadOnlyList<AnimationIndex[][]> m_ShotMatrix_Brute_Pro => BrutePro;

    private static AnimationIndex[][] Rows(params int[][] rows) =>
        [.. rows.Select(row => row.Select(index => (AnimationIndex)index).ToArray())];

    private static AnimationIndex[][] InStyle(AnimationIndex[][] rows, AnimationIndex style) =>
        [.. rows.Select(row => row.Select(shot => InStyle(shot, style)).ToArray())];

    private static AnimationIndex InStyle(AnimationIndex shot, AnimationIndex style) =>
        shot is >= AnimationIndex.kAdvancedOffDrive_Balanced and < AnimationIndex.kAdvancedOffDrive_Brute
            ? style + ((int)shot % KindsInStyle)
            : shot;

    private static AnimationIndex[][][] ProInStyle(AnimationIndex style)
    {
        AnimationIndex[][][] matrix = [.. BalancedPro.Select(rows => InStyle(rows, style))];
        // The exceptions, where a style uses a different clip.
        var frontFoot = matrix[1];
        frontFoot[0][8] = AnimationIndex.kLateCut_Balanced;
        if (style == AnimationIndex.kAdvancedOffDrive_Brute)
        {
            frontFoot[2][7] = AnimationIndex.kLoftedCoverDrive_Brute_v2;
        }
        return matrix;
    }
}
