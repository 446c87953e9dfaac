using System.Diagnostics;
using SDL;

namespace Sulvaret.Engine.Desktop.Window;

/// <summary>
/// Limits a window to the game's target frame rate. Frames are only evenly paced at a whole fraction of the refresh
/// rate, so the nearest such rate is used. Where vsync has no effect, it sleeps instead.
/// </summary>
internal sealed unsafe class FramePace(SDL_Window* window)
{
    // The sleep ends slightly early so that vsync sets the pace.
    private const double ShareOfFrame = 0.97;

    private int interval = -1;
    private long next;

    /// <summary>Call this after presenting a frame.</summary>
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

    /// <param name="refreshRate">The display's refresh rate, or 0 if unknown.</param>
    internal static int PicturesAFrame(float refreshRate, int framesASecond) =>
        Math.Max(1, (int)MathF.Round(refreshRate / framesASecond));
}
