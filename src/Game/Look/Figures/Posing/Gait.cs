using static Sulvaret.Game.Ease;

namespace Sulvaret.Game;

/// <summary>
/// Generates walking, running, sidestepping and standing purely from an object's path; there are no running clips. Each foot stays planted
/// in world space until its next step.
/// </summary>
internal sealed partial class Gait
{
    private const float LongestStance = 0.66f;

    // The landing spot is fixed this many seconds before touchdown, whatever the speed does afterwards.
    private const float Descent = 0.06f;
    private const float WidestStance = 0.46f;
    private const float WidestSideStep = 0.2f;

    // The time constant for following the object's velocity, in seconds.
    private const float Inertia = 0.035f;

    // Below this speed in m/s, the figure only shuffles.
    private const float SettingOff = 0.25f;

    private readonly Foot left = new(-1);
    private readonly Foot right = new(1);
    private Vector3 position;
    private Vector3 velocity;
    private float heading;
    private float leaning;

    // Seconds. Each figure starts at a different value so that a team doesn't sway in unison.
    private float standingTime;

    /// <summary>Counts steps: whole even numbers are the left foot's mid-stance, odd ones the right's.</summary>
    private float phase;

    /// <summary>Half the time a foot is on the ground, in steps.</summary>
    private float stance;
    private float stepsPerSecond;
    private float cadence = 1;
    private bool isStepping;

    /// <summary>Step rate relative to the average.</summary>
    public float Quickness { private get; set; } = 1;

    /// <summary>Starts with the feet where the posture has them.</summary>
    public void Start(Vector3 at, Vector3 speed, float facing, ReadOnlySpan<float> posture)
    {
        (position, velocity, heading, leaning) = (at, speed, facing, 0);
        left.Stand(posture, Channels.LeftFoot);
        right.Stand(posture, Channels.RightFoot);
        BeginWith(speed.Length() > SettingOff ? speed : Vector3.Transform(Vector3.UnitZ, Frame.About(Vector3.UnitY, facing)));
    }

    /// <summary>Sets the phase so that the trailing foot is about to lift.</summary>
    private void BeginWith(Vector3 way)
    {
        stance = StanceAt(velocity.Length());
        var isRunning = velocity.Length() > 1;
        var (trailing, leading, step) = Vector3.Dot(left.Place - right.Place, way) < 0 ? (left, right, 0) : (right, left, 1);
        // In a run the trailing foot has finished its step; from a standstill it has yet to take it.
        phase = isRunning ? step + stance : step - 1;
        trailing.Next = isRunning ? step + 2 : step;
        leading.Next = step + 1;
    }

    /// <summary>Plants both feet under a stationary figure.</summary>
    public void StandAt(Vector3 at, float facing)
    {
        (position, velocity, heading, leaning, phase) = (at, Vector3.Zero, facing, 0, -1);
        standingTime = MathF.Abs((at.X * 1.7f) + (at.Z * 2.9f)) % 20;
        foreach (var foot in (Foot[])[left, right])
        {
            foot.Plant(at + SideOffset(foot), ToeHeading(foot), Foot.Standing, 1);
            foot.Next = foot == left ? 0 : 1;
        }
    }

    /// <summary>Adjusts the cadence so that a given foot lifts just as an action starts.</summary>
    /// <param name="secondsLeft">The time until the action; ignored unless positive.</param>
    /// <param name="foot">0 left, 1 right.</param>
    public void MeetStep(float secondsLeft, int foot)
    {
        cadence = 1;
        if (secondsLeft is > 0 and < 2 && velocity.Length() > 2)
        {
            var expected = phase + (stepsPerSecond * secondsLeft);
            var wanted = (MathF.Round((expected - stance - foot) / 2) * 2) + stance + foot;
            cadence = Math.Clamp((wanted - phase) / MathF.Max(expected - phase, 0.01f), 0.85f, 1.15f);
        }
    }

    public void Advance(float seconds, Vector3 at, Vector3 speed, float facing)
    {
        if (seconds <= 0)
        {
            return;
        }
        standingTime += seconds;
        var ahead = new Vector3(MathF.Sin(facing * Frame.ToRadians), 0, MathF.Cos(facing * Frame.ToRadians));
        // Smooth the object's jerky velocity so that a swinging foot doesn't react to every physics step.
        speed = Vector3.Lerp(velocity, speed, 1 - MathF.Exp(-seconds / Inertia));
        var acceleration = Math.Clamp(Vector3.Dot(speed - velocity, ahead) / seconds, -12, 12);
        leaning += (acceleration - leaning) * MathF.Min(1, seconds / 0.10f);
        var pace = speed.Length();
        var setsOff = pace > SettingOff && velocity.Length() <= SettingOff && !left.IsUp && !right.IsUp;
        (position, velocity) = (at, speed);
        heading = Near(facing, heading);
        if (setsOff)
        {
            BeginWith(speed);
        }
        var sideways = MathF.Abs(Vector3.Dot(speed, new Vector3(ahead.Z, 0, -ahead.X)));
        stance = StanceAt(pace);
        stepsPerSecond = Quickness * (1.75f + (0.32f * pace) + (1.7f * Smooth(0, 1.2f, sideways) * sideways / (pace + 0.01f)));
        if (isStepping || pace > SettingOff)
        {
            phase += stepsPerSecond * cadence * seconds;
        }
        isStepping = Move(left, right, seconds, pace) | Move(right, left, seconds, pace);
    }

    private static float StanceAt(float pace) => Mix(0.60f, Mix(0.36f, 0.215f, Smooth(3, 7, pace)), Smooth(1.3f, 2.6f, pace));

    /// <returns>True if the foot is moving or needs to.</returns>
    private bool Move(Foot foot, Foot other, float seconds, float pace)
    {
        if (foot.IsUp)
        {
            foot.TimeUp += seconds;
            var left = MathF.Max(0, (foot.Next - stance - phase) / stepsPerSecond);
            foot.Landing ??= left < Descent ? Target(foot) : null;
            foot.Swing = 1 - ((1 - foot.Swing) * (left > seconds ? 1 - (seconds / left) : 0));
            if (phase >= foot.Next - stance && foot.TimeUp > 0.10f)
            {
                foot.Plant(Target(foot), Near(ToeHeading(foot), foot.Heading), foot.Next, 0);
                foot.Next += 2;
            }
            return true;
        }
        foot.TimeDown += seconds;
        var away = position + SideOffset(foot) - foot.Place;
        away.Y = 0;
        // Wait briefly after stopping: the figure may set off again, and then it matters which foot goes first.
        var mayShift = pace > SettingOff || foot.TimeDown > 0.08f;
        var wants = pace > SettingOff || away.Length() > 0.05f || MathF.Abs(Near(ToeHeading(foot), foot.Heading) - foot.Heading) > 22;
        var reach = position - foot.Place;
        reach.Y = 0;
        var isTooFar = reach.Length() > LongestStance || MathF.Abs(Aside(reach).Aside) > WidestStance;
        var isDue = foot.Next - stance - phase <= 2 - (2 * stance);
        if (mayShift && (isTooFar || (wants && isDue && (pace > 1.6f || !other.IsUp))))
        {
            if (foot.Next - stance <= phase)
            {
                foot.Next += 2;
            }
            foot.Lift(LiftOnGround(foot, FindManner()));
        }
        else if (foot.Next - stance <= phase)
        {
            foot.Next += 2;
        }
        return wants;
    }

    /// <summary>Where the foot will land at the current velocity.</summary>
    private Vector3 Target(Foot foot)
    {
        if (foot.Landing is { } chosen)
        {
            return chosen;
        }
        var rate = MathF.Max(stepsPerSecond, 0.5f);
        var untilDown = MathF.Max(0, (foot.Next - stance - phase) / rate);
        var lead = velocity * (MathF.Min(stance, MathF.Max(0, foot.Next - phase)) / rate);
        var (aside, toRight) = Aside(lead);
        // Sidesteps are much shorter than forward steps.
        lead += toRight * (Math.Clamp(aside, -WidestSideStep, WidestSideStep) - aside);
        return position + (velocity * untilDown) + lead + SideOffset(foot);
    }

    /// <summary>The rightward component of a vector, and the rightward direction.</summary>
    private (float Aside, Vector3 ToRight) Aside(Vector3 way)
    {
        var (sin, cos) = MathF.SinCos(heading * Frame.ToRadians);
        var toRight = new Vector3(cos, 0, -sin);
        return (Vector3.Dot(way, toRight), toRight);
    }

    private Vector3 SideOffset(Foot foot)
    {
        var (aside, toRight) = Aside(velocity);
        var (pace, sideways) = (velocity.Length(), MathF.Abs(aside));
        var width = Mix(0.13f, 0.085f, Smooth(0.3f, 2, pace)) - (0.02f * Smooth(3, 7, pace))
            + (0.13f * sideways * Smooth(0, 0.6f, sideways / (pace + 0.01f)));
        // Standing, the ankles are under the hips, with one foot slightly ahead. Running, the ball of the foot lands under the hips.
        var ahead = Mix(0.11f - (0.03f * foot.Side), 0.02f, Smooth(0.3f, 2, pace));
        return (toRight * (foot.Side * width)) + (new Vector3(-toRight.Z, 0, toRight.X) * ahead);
    }

    private float ToeHeading(Foot foot) => heading + (foot.Side * Mix(10, 2, Smooth(0, 3, velocity.Length())));

    private sealed class Foot(int side)
    {
        public const int Standing = -99;

        public int Side => side;

        public Vector3 Place { get; private set; }

        public float Heading { get; private set; }

        /// <summary>The number of the step that planted the foot, or <see cref="Standing"/>.</summary>
        public int Step { get; private set; }

        /// <summary>The next step of this foot.</summary>
        public int Next { get; set; }

        public bool IsUp { get; private set; }

        public float TimeUp { get; set; }

        public float TimeDown { get; set; }

        /// <summary>Progress through the swing, 0 to 1.</summary>
        public float Swing { get; set; }

        /// <summary>The landing spot, or null until it is fixed.</summary>
        public Vector3? Landing { get; set; }

        /// <summary>The heel's lift as the foot left the ground.</summary>
        public float LiftAtStart { get; private set; }

        public void Plant(Vector3 place, float heading, int step, float timeDown)
        {
            (Place, Heading, Step, IsUp, TimeDown, Landing) = (place with { Y = 0 }, heading, step, false, timeDown, null);
        }

        public void Lift(float heelLift) => (IsUp, TimeUp, Swing, LiftAtStart) = (true, 0, 0, heelLift);

        public void Stand(ReadOnlySpan<float> posture, int channel)
        {
            Plant(new Vector3(posture[channel], 0, posture[channel + 2]), posture[channel + 3], Standing, 0);
            if (posture[channel + 1] > 0.02f)
            {
                Lift(posture[channel + 4]);
            }
        }
    }
}
