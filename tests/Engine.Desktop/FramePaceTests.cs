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
    public void Frames_come_as_every_nth_picture_of_the_display(float refreshRate, int wanted, int pictures) =>
        Assert.Equal(pictures, FramePace.PicturesAFrame(refreshRate, wanted));

    [Theory]
    [InlineData(60)]
    [InlineData(30)]
    public void A_window_that_nothing_holds_back_shows_no_more_frames_than_wanted(int framesASecond)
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
