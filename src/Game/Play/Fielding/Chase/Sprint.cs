namespace Sulvaret.Game;

/// <summary>
/// A player's run. He accelerates at the start, brakes at the end and makes up the time in between, so he arrives when he would
/// have at a constant speed, which is what the planning code assumes.
/// </summary>
internal sealed class Sprint
{
    private const float Gathering = 0.45f;
    private const float Braking = 0.25f;

    // Speed at the end of the run in m/s. Take and stop animations continue from it.
    private const float LastPace = 2.6f;

    // The largest fractions of a short run spent accelerating and braking.
    private const float LongestStart = 0.45f;
    private const float LongestEnd = 0.2f;

    private Vector3 goal;
    private float pace;
    private float startPace;
    private float topPace;
    private float lastPace;
    private float gathering;
    private float braking;
    private float spent;
    private float length;
    private long lastStep = -1;

    /// <summary>The position after one more physics step. Never overshoots the goal.</summary>
    /// <param name="evenSpeed">The run's average speed, in m/s.</param>
    public Vector3 Advance(Vector3 at, Vector3 to, float evenSpeed, Clock clock)
    {
        var way = (to - at) with { Y = 0 };
        var distance = way.Length();
        var isRunning = clock.PhysicsStepCount <= lastStep + 1;
        lastStep = clock.PhysicsStepCount;
        if (!isRunning || to != goal)
        {
            Begin(distance, distance / evenSpeed, isRunning ? pace : 0);
            goal = to;
        }
        var seconds = clock.PhysicsStepLength;
        spent += seconds;
        var before = pace;
        pace = spent < gathering ? Ease.Mix(startPace, topPace, spent / gathering)
            : Ease.Mix(lastPace, topPace, Math.Clamp((length - spent) / braking, 0, 1));
        var step = (before + pace) / 2 * seconds;
        return distance <= step || distance < 1e-6f ? to with { Y = 0 } : (at with { Y = 0 }) + (way * (step / distance));
    }

    private void Begin(float distance, float time, float from)
    {
        const float shortest = 1e-3f;
        (length, spent) = (time, 0);
        gathering = MathF.Max(shortest, MathF.Min(Gathering, time * LongestStart));
        braking = MathF.Max(shortest, MathF.Min(Braking, time * LongestEnd));
        var even = distance / MathF.Max(time, shortest);
        // The runner may already be going faster than the new run needs.
        startPace = pace = MathF.Min(from, even * 1.5f);
        lastPace = MathF.Min(LastPace, even);
        topPace = (distance - (startPace * gathering / 2) - (lastPace * braking / 2)) / MathF.Max(time - ((gathering + braking) / 2), shortest);
    }
}
