using Sulvaret.Engine.Resources;
using static Sulvaret.Game.BatsmanAnimationData;

namespace Sulvaret.ContentTool.Tests;

public sealed class SwingTests
{
    [Theory]
    [InlineData(AnimationIndex.kStraightDrive_Radical, -0.2f, 0.3f, 0, true)]
    // Too wide for this shot, and too high.
    [InlineData(AnimationIndex.kStraightDrive_Radical, -1.4f, 0.3f, 0, false)]
    [InlineData(AnimationIndex.kStraightDrive_Radical, -0.2f, 1.9f, 0, false)]
    // Too late, with the bat still up, and too early, with the swing already finished.
    [InlineData(AnimationIndex.kStraightDrive_Radical, -0.2f, 0.3f, -0.2f, false)]
    [InlineData(AnimationIndex.kStraightDrive_Radical, -0.2f, 0.3f, 0.2f, false)]
    public void Only_a_ball_that_crosses_the_blade_is_hit(AnimationIndex shot, float x, float height, float early, bool isHit)
    {
        using var bench = new SwingBench(ContentFolder.Find());

        var met = bench.Play(shot, x, height, early).Touched;

        Assert.Equal(isHit, met?.StartsWith("bat", StringComparison.Ordinal) ?? false);
    }
}
