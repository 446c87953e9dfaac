namespace Sulvaret.Engine.Timing;

/// <summary>
/// Moves a value towards a goal like a critically damped spring. The result does not depend on the frame rate.
/// </summary>
public static class Damping
{
    /// <param name="velocity">Kept by the caller from step to step.</param>
    /// <param name="smoothTime">Roughly how many seconds it takes to reach the goal.</param>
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
