using static Sulvaret.Game.Ease;

namespace Sulvaret.Game;

/// <summary>
/// Brings one or both hands to a point at a given time. It uses the arms first, then leans and shifts the pelvis, and jumps if the point is
/// still too high.
/// </summary>
internal sealed class HandReach
{
    private const float ArmReach = 0.605f;
    private const float HighestJump = 0.45f;

    // The highest reach without jumping.
    private const float StandingReach = 1.96f;
    private const float FarthestShift = 0.42f;

    // The fraction of the lean and pelvis shift carried over to the next step.
    private const float Relief = 0.8f;
    private const float DeepestBend = 72;
    private const float LowestPelvis = 0.5f;

    // Seconds to reach the ball and to return.
    private const float Rise = 0.22f;
    private const float Fall = 0.24f;

    private readonly bool usesLeft;
    private readonly bool usesRight;
    private readonly Func<Vector3> point;
    private readonly float jump;
    private readonly float size;

    // Negative after contact.
    private float secondsLeft;
    private Vector3 leftShift;
    private Vector3 rightShift;
    private Vector3 pelvisShift;
    private float lean;
    private float mostLean;
    private float mostSink;

    /// <param name="point">The contact point. It is read on every step because it may still move.</param>
    /// <param name="seconds">The time until contact.</param>
    /// <param name="size">The figure's scale relative to the skeleton.</param>
    public HandReach(Func<Vector3> point, float seconds, bool left, bool right, float size)
    {
        this.size = size;
        (this.point, secondsLeft, usesLeft, usesRight) = (point, seconds, left, right);
        jump = Math.Clamp(point().Y - (StandingReach * size), 0, HighestJump);
    }

    public bool IsOver => secondsLeft < -0.45f;

    public void Advance(float seconds) => secondsLeft -= seconds;

    /// <param name="body">A scratch pose for trial solves.</param>
    public void Apply(Span<float> posture, BodyPose body, int topHand)
    {
        if (secondsLeft > Rise * 1.6f || IsOver)
        {
            return;
        }
        Jump(posture);
        var (hands, trunk) = (Share(1), Share(1.5f));
        if (trunk <= 0)
        {
            return;
        }
        // Limit the extra bend if the motion is already low.
        mostLean = Math.Clamp(DeepestBend - posture[Channels.Pelvis + 4] - (posture[Channels.Chest + 1] / 2), 0, 42);
        mostSink = Math.Clamp(posture[Channels.Pelvis + 1] - LowestPelvis, 0, 0.34f);
        // Decay the correction, since a player running towards the ball needs less of it with each step.
        pelvisShift *= Relief;
        lean *= Relief;
        // A few iterations are enough, because each step starts from the previous result.
        Span<float> trial = stackalloc float[Channels.Count];
        for (var round = 0; round < 3; round++)
        {
            posture.CopyTo(trial);
            Add(trial, 1, 1);
            PoseSolver.Solve(trial, body, topHand, PoseSolver.Detail.LimbsAndBat, size);
            Correct(body);
        }
        Add(posture, hands, trunk);
    }

    private float Share(float width) =>
        secondsLeft > 0 ? Smoother(Rise * width, 0, secondsLeft) : Smoother(Fall * width, 0, -secondsLeft);

    private void Correct(BodyPose body)
    {
        var target = point();
        var across = Vector3.Transform(Vector3.UnitX, body.Rotations[(int)Bone.Chest]) with { Y = 0 };
        var gap = usesLeft && usesRight ? 0.05f : 0;
        var push = Vector3.Zero;
        if (usesLeft)
        {
            leftShift = Limited(leftShift + Miss(-1, target - (across * gap), body, ref push));
        }
        if (usesRight)
        {
            rightShift = Limited(rightShift + Miss(1, target + (across * gap), body, ref push));
        }
        push /= usesLeft && usesRight ? 2 : 1;
        pelvisShift += push * 0.4f;
        lean = Math.Clamp(lean - (MathF.Min(0, push.Y) * 40), 0, mostLean);
        pelvisShift.Y = Math.Clamp(pelvisShift.Y, -mostSink, 0.02f);
        var aside = float.Hypot(pelvisShift.X, pelvisShift.Z);
        if (aside > FarthestShift)
        {
            pelvisShift *= new Vector3(FarthestShift / aside, 1, FarthestShift / aside);
        }
    }

    private Vector3 Miss(int side, Vector3 target, BodyPose body, ref Vector3 push)
    {
        var way = target - body.Positions[Skeleton.Collar(side) + 1];
        var distance = way.Length();
        var reach = ArmReach * size;
        if (distance > reach)
        {
            push += way * ((distance - reach) / distance);
        }
        return (target - body.Palm(side)) * 0.7f;
    }

    private static Vector3 Limited(Vector3 shift)
    {
        const float farthest = 1.2f;
        var length = shift.Length();
        return length > farthest ? shift * (farthest / length) : shift;
    }

    private void Add(Span<float> posture, float hands, float trunk)
    {
        AddPoint(posture, Channels.LeftShift, leftShift * hands);
        AddPoint(posture, Channels.RightShift, rightShift * hands);
        AddPoint(posture, Channels.Pelvis, pelvisShift * trunk);
        posture[Channels.Pelvis + 4] += lean * trunk;
        posture[Channels.Chest + 1] += lean * trunk * 0.5f;
    }

    private static void AddPoint(Span<float> posture, int channel, Vector3 by)
    {
        posture[channel] += by.X;
        posture[channel + 1] += by.Y;
        posture[channel + 2] += by.Z;
    }

    /// <summary>Times the jump so that it peaks at contact.</summary>
    private void Jump(Span<float> posture)
    {
        if (jump <= 0)
        {
            return;
        }
        var share = secondsLeft / MathF.Sqrt(2 * jump / 9.81f);
        if (MathF.Abs(share) >= 1)
        {
            return;
        }
        var height = 1 - (share * share);
        foreach (var channel in (ReadOnlySpan<int>)[Channels.LeftFoot + 1, Channels.RightFoot + 1, Channels.Pelvis + 1])
        {
            posture[channel] += jump * height;
        }
        posture[Channels.LeftFoot + 4] += 40 * height * height;
        posture[Channels.RightFoot + 4] += 40 * height * height;
    }
}
