using System.Diagnostics;
using Sulvaret.Engine.Desktop.Window;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Engine.Desktop.Tests;

public sealed class FramePaceTests
{
    [Theory]
    [InlineData(60, 60, 1)]
    [InlineData(59.94f, 60, 1)]
    [InlineData(75, 60, 1)]
    [InlineData(144, 60, 2)]
    [InlineData(240, 60, 4)]
    [InlineData(60, 30, 2)]
    [InlineData(0, 60, 1)]
    public void The_swap_interval_gives_the_rate_nearest_to_the_target(float refreshRate, int wanted, int pictures) =>
        Assert.Equal(pictures, FramePace.PicturesAFrame(refreshRate, wanted));

    [Theory]
    [InlineData(60)]
    [InlineData(30)]
    public void A_window_without_vsync_still_keeps_to_the_target_frame_rate(int framesASecond)
    {
        using var window = new GameWindow("test", 64, 64, ContentFolder.Find(), Serilog.Core.Logger.None, isHidden: true);
        window.Show(framesASecond);
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < framesASecond / 2; i++)
        {
            window.Show(framesASecond);
        }
        Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds > 0.45);
    }
}
