using System.Diagnostics;
using SDL;

namespace Sulvaret.Engine.Desktop.Window;

/// <summary>
/// Keeps a window to the frames a second that the game wants. Frames come evenly only as every n-th picture of the
/// display, so the nearest such rate is taken; where the display does not hold frames back, a wait does.
/// </summary>
internal sealed unsafe class FramePace(SDL_Window* window)
{
    // The display's own beat goes first: the wait ends a little before it.
    private const double ShareOfFrame = 0.97;

    private int interval = -1;
    private long next;

    /// <summary>Called after a frame was shown.</summary>
    public void Keep(int framesASecond)
    {
        var mode = SDL3.SDL_GetCurrentDisplayMode(SDL3.SDL_GetDisplayForWindow(window));
        var refreshRate = mode == null ? 0 : mode->refresh_rate;
        var wished = PicturesAFrame(refreshRate, framesASecond);
        if (wished != interval)
        {
            interval = wished;
            SDL3.SDL_GL_SetSwapInterval(interval);
        }
        var rate = refreshRate > 0 ? refreshRate / interval : framesASecond;
        var now = Stopwatch.GetTimestamp();
        if (now < next)
        {
            SDL3.SDL_DelayPrecise((ulong)Stopwatch.GetElapsedTime(now, next).TotalNanoseconds);
        }
        next = Math.Max(now, next) + (long)(Stopwatch.Frequency * ShareOfFrame / rate);
    }

    /// <param name="refreshRate">The display's, or 0 when it is not known.</param>
    internal static int PicturesAFrame(float refreshRate, int framesASecond) =>
        Math.Max(1, (int)MathF.Round(refreshRate / framesASecond));
}
