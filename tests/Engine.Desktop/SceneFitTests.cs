using Sulvaret.Engine.Desktop.Window;

namespace Sulvaret.Engine.Desktop.Tests;

public sealed class SceneFitTests
{
    /// <param name="whole">
    /// Seconds per frame at full resolution, a fifth of which does not depend on the resolution.
    /// </param>
    [Theory]
    [InlineData(0.034, 1)]
    [InlineData(0.040, 0.85)]
    [InlineData(0.200, 0.6)]
    public void The_scene_settles_at_the_highest_sustainable_resolution_and_recovers_later(double whole, double expected)
    {
        var fit = new SceneFit();
        var sizes = Play(fit, whole, 2000);
        Assert.Equal(expected, fit.Share, 0.001);
        Assert.All(sizes[1000..], size => Assert.Equal(fit.Share, size));

        Play(fit, 0.012, 2000);
        Assert.Equal(1, fit.Share);
    }

    [Fact]
    public void Slow_loading_frames_do_not_lower_the_resolution()
    {
        var fit = new SceneFit();
        for (var i = 0; i < 20; i++)
        {
            fit.Add(1.5);
            Play(fit, 0.016, 30);
            Assert.Equal(1, fit.Share);
        }
    }

    private static List<float> Play(SceneFit fit, double whole, int frames)
    {
        var sizes = new List<float>();
        for (var i = 0; i < frames; i++)
        {
            fit.Add(whole * (0.2 + (0.8 * fit.Share * fit.Share)));
            sizes.Add(fit.Share);
        }
        return sizes;
    }
}
