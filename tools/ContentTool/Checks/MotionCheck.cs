namespace Sulvaret.ContentTool;

/// <summary>
/// Steps through every clip looking for visual faults: joints that jump, hands off the bat, limbs that miss their
/// targets, sliding feet and bodies that sink into the ground.
/// </summary>
internal sealed class MotionCheck : IContentCheck
{
    private const float Step = 0.004f;

    // The largest change of speed in one step, in metres per second. A quick release changes by about 5.
    private const float LargestJump = 25;
    private const float LongestSlide = 0.02f;

    // With the hips below this height the figure is lying or sliding, so its feet may drag.
    private const float Upright = 0.6f;

    private const float LargestMiss = 0.125f;
    private const float LoosestGrip = 0.015f;
    private const float Deepest = -0.035f;
    private const float FootOnGround = 0.0255f;

    public void Run(ContentReport report)
    {
        var resources = report.Resources;
        (string Name, ActorMotions Motions)[] actors =
        [
            ("Batsman", ActorMotions.Batsman(resources)), ("Bowler", ActorMotions.Bowler(resources)), ("Fielder", ActorMotions.Fielder(resources)),
            ("Keeper", ActorMotions.Keeper(resources)), ("Umpire", ActorMotions.Umpire(resources)),
        ];
        var faults = actors
            .SelectMany(actor => actor.Motions.Controller.States.Select(state => (actor.Name, State: state, Motion: actor.Motions.Of(state))))
            .AsParallel().AsOrdered()
            .SelectMany(one => FaultsOf(one.Motion, one.State.Clip.Length).Select(fault => (one.Name, Text: $"{one.State.Name}: {fault}")));
        foreach (var (name, text) in faults)
        {
            report.FaultInFile("Clips/States/" + name, text);
        }
    }

    private static IEnumerable<string> FaultsOf(StateMotion motion, float length)
    {
        if (motion.Clip is not { } clip)
        {
            return [];
        }
        var (jump, slideLeft, slideRight, miss, grip, lowest) = (0f, 0f, 0f, 0f, 0f, 9f);
        BodyPose before = new(), last = new(), now = new();
        var posture = new float[Channels.Count];
        var count = (int)(MathF.Min(clip.Length, length - motion.ClipStart) / Step);
        for (var i = 0; i < count; i++)
        {
            (before, last, now) = (last, now, before);
            motion.Read(motion.ClipStart + (i * Step) + 1e-4f, posture);
            PoseSolver.Solve(posture, now, clip.HasBat ? -1 : 0);
            miss = MathF.Max(miss, MathF.Max(MathF.Max(now.Misses.LeftFoot, now.Misses.RightFoot), MathF.Max(now.Misses.LeftHand, now.Misses.RightHand)));
            grip = clip.HasBat ? MathF.Max(grip, MathF.Max(OffBat(now, posture, -1, 0), OffBat(now, posture, 1, Skeleton.HandsApart))) : 0;
            slideLeft += i > 0 ? Slide(last, now, Bone.LeftToes) : 0;
            slideRight += i > 0 ? Slide(last, now, Bone.RightToes) : 0;
            for (var bone = 0; bone < (int)Bone.Bat; bone++)
            {
                lowest = MathF.Min(lowest, now.Positions[bone].Y);
                if (i > 1)
                {
                    jump = MathF.Max(jump, (now.Positions[bone] - (2 * last.Positions[bone]) + before.Positions[bone]).Length() / Step);
                }
            }
        }
        return Found();

        IEnumerable<string> Found()
        {
            if (jump > LargestJump)
            {
                yield return $"a joint jumps by {jump:F0} m/s";
            }
            if (MathF.Max(slideLeft, slideRight) > LongestSlide)
            {
                yield return $"a foot slides {MathF.Max(slideLeft, slideRight) * 100:F0} cm";
            }
            if (miss > LargestMiss)
            {
                yield return $"a hand or foot falls {miss * 100:F0} cm short of its target";
            }
            if (grip > LoosestGrip)
            {
                yield return $"a hand is {grip * 100:F0} cm off the bat";
            }
            if (lowest < Deepest)
            {
                yield return $"the figure sinks {-lowest * 100:F0} cm into the ground";
            }
        }
    }

    private static float OffBat(BodyPose pose, float[] posture, int side, float down) => posture[Channels.Free + (side < 0 ? 0 : 1)] > 0.01f
        ? 0
        : (pose.Palm(side) - pose.Bat.Grip - (Vector3.Transform(-Vector3.UnitY, pose.Bat.Turn) * down)).Length();

    private static float Slide(BodyPose last, BodyPose now, Bone toes)
    {
        var way = now[toes] - last[toes];
        return now[toes].Y < FootOnGround && last[toes].Y < FootOnGround && now[Bone.Pelvis].Y > Upright ? float.Hypot(way.X, way.Z) : 0;
    }
}
