namespace Sulvaret.Game;

// Replaces the chosen shot with one that suits the bowler and the ball's length.
public partial class BatsmanController
{
    private static bool IsKind(AnimationIndex shot, AnimationIndex kind) =>
        shot is >= 0 and <= AnimationIndex.kReverseSweep_Brute && (int)shot % KindsInStyle == (int)kind;

    /// <summary>A leg glance becomes a paddle sweep against spin, and the other way round against pace.</summary>
    public AnimationIndex ReplaceUserBattingAnim(AnimationIndex shot) => shot switch
    {
        AnimationIndex.kLegGlance_Defensive or AnimationIndex.kLegGlance_Balanced when IsSpinnerOn => AnimationIndex.kPaddleSweep_v1,
        AnimationIndex.kLegGlance_Radical or AnimationIndex.kLegGlance_Brute when IsSpinnerOn => AnimationIndex.kPaddleSweep_v2,
        AnimationIndex.kPaddleSweep_v1 or AnimationIndex.kPaddleSweep_v2 when !IsSpinnerOn => AnimationIndex.kLegGlance_Radical,
        _ => shot,
    };

    /// <summary>Adapts the chosen shot to the bowler and the ball's length, with some random variation.</summary>
    public AnimationIndex ReplaceUserBattingAnimForProControl(AnimationIndex shot, BatsmanType style)
    {
        var isVaried = World.Random.Range(0, 100) >= 50;
        shot = IsSpinnerOn ? AgainstSpin(shot) : AgainstPace(shot, style);
        if (isVaried)
        {
            shot = Varied(shot);
        }
        return Ball.m_BallLengthCategory switch
        {
            Ball.BallLengthCategory.Yorker when IsKind(shot, AnimationIndex.kFrontfootDefence_Defensive) => AnimationIndex.kYorkerNormal,
            Ball.BallLengthCategory.Good or Ball.BallLengthCategory.Short when IsLoftedCoverDrive(shot) => AnimationIndex.kLoftedCoverDrive_Brute,
            _ => shot,
        };
    }

    private static bool IsLoftedCoverDrive(AnimationIndex shot) =>
        shot == AnimationIndex.kLoftedCoverDrive_Brute_v2 || IsKind(shot, AnimationIndex.kLoftedCoverDrive_Defensive);

    private static AnimationIndex AgainstSpin(AnimationIndex shot) => shot switch
    {
        _ when IsKind(shot, AnimationIndex.kLegGlance_Defensive) => AnimationIndex.kPaddleSweep_v2,
        _ when IsKind(shot, AnimationIndex.kMidWicketFlick_Defensive) => AnimationIndex.kFrontfoot_Sweep,
        _ when IsKind(shot, AnimationIndex.kSweep_Defensive) => AnimationIndex.kPaddleSweep_v1,
        _ => shot,
    };

    private AnimationIndex AgainstPace(AnimationIndex shot, BatsmanType style) => shot switch
    {
        _ when IsKind(shot, AnimationIndex.kOnSideSlogSweep_Defensive) => AnimationIndex.kLoftedShot_OnDrive_v2,
        _ when IsKind(shot, AnimationIndex.kReverseSweep_Defensive) =>
            Ball.m_BallLineCategory == Ball.BallLineCategory.ExtremeOffSide
                ? AnimationIndex.kYorkerWide
                : AnimationIndex.kFrontfoot_SquareDrive,
        AnimationIndex.kLoftedShot_ReverseSweep when style != BatsmanType.None => InStyle(AnimationIndex.kLoftedCoverDrive_Defensive, style),
        _ => shot,
    };

    private static AnimationIndex Varied(AnimationIndex shot) => shot switch
    {
        _ when IsKind(shot, AnimationIndex.kCoverDrive_Defensive) => AnimationIndex.kFrontfoot_CoverDrive_v2,
        _ when IsLoftedCoverDrive(shot) => AnimationIndex.kLoftedShot_SquareDrive,
        _ when IsKind(shot, AnimationIndex.kOnSideSlogSweep_Defensive) => AnimationIndex.kLoftedShot_OnDrive_v2,
        _ when IsKind(shot, AnimationIndex.kSweep_Defensive) => AnimationIndex.kFrontfoot_Sweep,
        _ => shot,
    };
}
