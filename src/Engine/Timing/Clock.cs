namespace Sulvaret.Engine.Timing;

/// <summary>
/// The world's three clocks: scaled game time, real time and physics steps. There are 125 physics steps per real
/// second, and the time scale sets how much game time each covers. At scale 0 there are none.
/// </summary>
public sealed class Clock
{
    public const float StepAtFullScale = 0.008f;

    // After a stall the game resumes where it was instead of racing to catch up.
    private const float LongestFrame = 0.1f;

    private float unspentRealTime;
    private float frameTimeOutsidePhysics;
    private float timeScale = 1;

    /// <summary>Game seconds per real second. A change takes effect immediately, even between two physics steps.</summary>
    public float TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Clamp(value, 0, 100);
    }

    /// <summary>Game seconds since the world began.</summary>
    public double Time { get; private set; }

    public double RealTime { get; private set; }

    /// <summary>This frame's length in game seconds, or the step's length during a physics step.</summary>
    public float FrameTime { get; private set; }

    public float RealFrameTime { get; private set; }

    /// <summary>The frame time without its jitter, for things that move once a frame.</summary>
    public float SmoothFrameTime { get; private set; }

    public long FrameCount { get; private set; }

    public long PhysicsStepCount { get; private set; }

    public float PhysicsStepLength => StepAtFullScale * timeScale;

    /// <summary>How far this frame is between the last physics step and the next, 0 to 1.</summary>
    public float StepFraction => Math.Clamp(unspentRealTime / StepAtFullScale, 0, 1);

    internal void BeginFrame(float realSeconds)
    {
        var seconds = Math.Clamp(realSeconds, 0, LongestFrame);
        RealFrameTime = seconds;
        RealTime += seconds;
        FrameTime = frameTimeOutsidePhysics = seconds * timeScale;
        Time += FrameTime;
        SmoothFrameTime = FrameCount == 0 ? FrameTime : SmoothFrameTime + ((FrameTime - SmoothFrameTime) * 0.2f);
        unspentRealTime += seconds;
        FrameCount++;
    }

    internal bool TakePhysicsStep()
    {
        // A rounding error must not drop or add a step when the frame time is an exact multiple of the step.
        const float tolerance = 1e-5f;
        if (unspentRealTime + tolerance < StepAtFullScale)
        {
            FrameTime = frameTimeOutsidePhysics;
            return false;
        }
        if (timeScale <= 0)
        {
            unspentRealTime = 0;
            FrameTime = frameTimeOutsidePhysics;
            return false;
        }
        unspentRealTime -= StepAtFullScale;
        FrameTime = PhysicsStepLength;
        PhysicsStepCount++;
        return true;
    }
}
