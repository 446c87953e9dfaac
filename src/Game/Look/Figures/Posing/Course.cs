namespace Sulvaret.Game;

/// <summary>
/// The drawn figure's offset from its object. Objects stop and turn instantly and pass through the stumps, whereas figures take corners
/// smoothly and avoid obstacles.
/// </summary>
internal sealed class Course
{
    // A velocity change in one step above this many metres per second is smoothed out.
    private const float Jolt = 0.8f;
    private const float SettlingTime = 0.11f;
    private const float Berth = 0.72f;
    private const float FastestAside = 3;
    private const float FirstGlance = 2.4f;

    private Vector3 lag;
    private Vector3 lagSpeed;
    private Vector3 detour;

    /// <summary>From the object to the figure.</summary>
    public Vector3 Offset => lag + detour;

    public void Reset() => (lag, lagSpeed, detour) = (default, default, default);

    /// <summary>Keeps the figure in place when its object jumps.</summary>
    public void StayBehind(Vector3 jump) => lag -= jump;

    /// <param name="from">The object's velocity in the previous step.</param>
    /// <param name="isFree">False if the figure must follow its motion exactly.</param>
    public void Advance(
        float seconds, Vector3 at, Vector3 from, Vector3 velocity, bool isFree, IReadOnlyList<Transform> obstacles)
    {
        if (seconds <= 0)
        {
            return;
        }
        if (isFree && Vector3.Distance(from, velocity) > Jolt)
        {
            lagSpeed += from - velocity;
        }
        // A critically damped spring, exact for any time step.
        const float rate = 1 / SettlingTime;
        var pull = lagSpeed + (lag * rate);
        var fade = MathF.Exp(-rate * seconds);
        lag = (lag + (pull * seconds)) * fade;
        lagSpeed = (lagSpeed - (pull * rate * seconds)) * fade;

        var wanted = isFree ? WayRound(at, velocity, obstacles) : Vector3.Zero;
        var aside = (wanted - detour) * (1 - MathF.Exp(-seconds * 12));
        var farthest = FastestAside * seconds;
        detour += aside.Length() > farthest ? Vector3.Normalize(aside) * farthest : aside;
    }

    private Vector3 WayRound(Vector3 at, Vector3 velocity, IReadOnlyList<Transform> obstacles)
    {
        var pace = velocity.Length();
        if (pace < 1)
        {
            return Vector3.Zero;
        }
        var ahead = velocity / pace;
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        var way = Vector3.Zero;
        for (var i = 0; i < obstacles.Count; i++)
        {
            var towards = obstacles[i].Position - at;
            var (along, aside) = (Vector3.Dot(towards, ahead), Vector3.Dot(towards, right));
            if (MathF.Abs(along) < FirstGlance && MathF.Abs(aside) < Berth)
            {
                // Once a side has been chosen, keep to it.
                var chosen = Vector3.Dot(detour, right);
                var side = MathF.Abs(chosen) > 0.02f ? MathF.Sign(chosen) : aside > 0 ? -1 : 1;
                var near = 1 - (along * along / (FirstGlance * FirstGlance));
                way += right * (side * (Berth + (side * aside)) * Ease.Smooth(0, 0.7f, near));
            }
        }
        return way;
    }
}
