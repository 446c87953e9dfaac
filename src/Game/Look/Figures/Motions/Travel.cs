namespace Sulvaret.Game;

/// <summary>Root motion paths for states, sampled <see cref="Rate"/> times a second.</summary>
internal static class Travel
{
    private const int Rate = 60;
    private const float Braking = 3.2f;

    /// <summary>The object stays under the pelvis.</summary>
    public static Vector3[] OfPelvis(MotionClip clip, float facing, float length) =>
        Sample(length, time => PelvisAt(clip, time), facing);

    /// <summary>Straight ahead, starting at <paramref name="speed"/> and slowing smoothly to a stop.</summary>
    public static Vector3[] RunningOut(float distance, float speed, float length)
    {
        // Speed falls as (1 - t/T)^n, which covers speed * T / (n + 1).
        var power = MathF.Max((MathF.Abs(speed) * length / MathF.Abs(distance)) - 1, 0.01f);
        return Sample(length, time => new Vector3(0, 0, distance * (1 - MathF.Pow(1 - (time / length), power + 1))), 0);
    }

    /// <summary>A straight line, eased at both ends.</summary>
    public static Vector3[] Gently(Vector3 to, float length) =>
        Sample(length, time => to * Ease.Smooth(0, length, time), 0);

    /// <summary>A sidestep to the right, completed by the time of the take.</summary>
    public static Vector3[] Aside(float distance, float by, float length) =>
        Sample(length, time => new Vector3(distance * Ease.Smooth(0, by, time), 0, 0), 0);

    /// <summary>
    /// A bowler's path: he accelerates for <paramref name="ramp"/> seconds, follows the clip through his action, then veers off the pitch.
    /// </summary>
    public static Vector3[] Bowling(MotionClip clip, float clipStart, float speed, float ramp, float length)
    {
        var clipEnd = clipStart + clip.Length;
        var pace = (PelvisAt(clip, clip.Length) - PelvisAt(clip, clip.Length - 0.02f)) / 0.02f;
        var start = new Vector3(0, 0, RunUp(clipStart, speed, ramp));
        return Sample(length, time =>
        {
            if (time <= clipStart)
            {
                return new Vector3(0, 0, RunUp(time, speed, ramp));
            }
            var at = start + PelvisAt(clip, MathF.Min(time, clipEnd) - clipStart);
            if (time > clipEnd)
            {
                var braking = MathF.Min(time - clipEnd, pace.Z / Braking);
                at += pace * (braking - (braking * braking * Braking / pace.Z / 2));
            }
            at.X -= 0.9f * Ease.Smooth(clipStart + (clip.Length * 0.6f), length, time);
            return at;
        }, 0);
    }

    /// <summary>The distance run in metres, accelerating smoothly for the first <paramref name="ramp"/> seconds.</summary>
    public static float RunUp(float time, float speed, float ramp)
    {
        // The integral of speed * smooth(0, ramp, t).
        var u = MathF.Min(time / ramp, 1);
        return (speed * ramp * ((u * u * u) - (u * u * u * u / 2))) + (speed * MathF.Max(0, time - ramp));
    }

    public static Vector3 PelvisAtStart(MotionClip clip) => new(clip.At(Channels.Pelvis, 0), 0, clip.At(Channels.Pelvis + 2, 0));

    private static Vector3 PelvisAt(MotionClip clip, float time) => new(
        clip.At(Channels.Pelvis, time) - clip.At(Channels.Pelvis, 0), 0, clip.At(Channels.Pelvis + 2, time) - clip.At(Channels.Pelvis + 2, 0));

    private static Vector3[] Sample(float length, Func<float, Vector3> at, float facing)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, facing * MathF.PI / 180);
        var points = new Vector3[(int)MathF.Ceiling(length * Rate) + 1];
        for (var i = 0; i < points.Length; i++)
        {
            points[i] = Vector3.Transform(at(length * i / (points.Length - 1)), turn);
        }
        return points;
    }
}
