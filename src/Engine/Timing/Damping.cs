namespace Sulvaret.Engine.Timing;

/// <summary>
/// Movement towards a goal like a damped spring that never swings past it. The result is the same however the time is
/// cut into frames.
/// </summary>
public static class Damping
{
    /// <param name="velocity">Kept by the caller from step to step.</param>
    /// <param name="smoothTime">About the seconds to get there.</param>
    public static float Step(float current, float goal, ref float velocity, float smoothTime, float seconds)
    {
        if (seconds <= 0)
        {
            return current;
        }
        var rate = 2 / MathF.Max(smoothTime, 1e-4f);
        var offset = current - goal;
        var drive = velocity + (rate * offset);
        var fade = MathF.Exp(-rate * seconds);
        velocity = (velocity - (rate * drive * seconds)) * fade;
        return goal + ((offset + (drive * seconds)) * fade);
    }
}
