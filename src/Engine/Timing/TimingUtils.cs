using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Timing;

public static class TimingUtils
{
    /// <summary>
    /// A sequence that calls the listener every <paramref name="rate"/> game seconds, at most once a frame. Its owner stops it.
    /// </summary>
    public static IEnumerator<Wait> InvokeRepeating(float delay, float rate, Action listener)
    {
        var clock = World.Current.Clock;
        var last = clock.Time;
        yield return Wait.Seconds(delay);
        while (true)
        {
            if (clock.Time - last >= rate)
            {
                listener();
                last = clock.Time;
            }
            yield return Wait.Step;
        }
    }
}
