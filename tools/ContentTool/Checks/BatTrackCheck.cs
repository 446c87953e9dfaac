using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Timing;

namespace Sulvaret.ContentTool;

/// <summary>Checks that the invisible colliders match the drawn bat and pads in every shot, for both hands.</summary>
internal sealed class BatTrackCheck : IContentCheck
{
    private const float FarthestApart = 0.005f;

    // Seconds for the previous pose to blend out. This is well before bat meets ball.
    private const float Settled = 0.2f;
    private const float GripToToe = 0.795f;

    /// <summary>
    /// In the striker's local space: a ball that needs no reach, a low one outside off stump and one at the ribs.
    /// </summary>
    private static readonly Vector3?[] Balls = [null, new(0, 0.2f, 0.9f), new(0, 1.3f, 0.1f)];

    public void Run(ContentReport report)
    {
        var strokes = ActorMotions.Batsman(report.Resources);
        var faults = strokes.Controller.States
            .Where(state => strokes.Of(state) is { Hit: not null, Clip.HasBat: true })
            .AsParallel().AsOrdered()
            .SelectMany(state => Farthest(report.Resources, state));
        foreach (var fault in faults)
        {
            report.FaultInFile("Clips/States/Batsman", fault);
        }
    }

    private static IEnumerable<string> Farthest(IResourceStore resources, AnimationState stroke)
    {
        using var world = new World(new WorldOptions { Resources = resources, HasViewer = true });
        using var entry = world.Enter();
        var rig = BatsmanRig.BuildBatsman(new SceneObject("batsman"), 0);
        var animator = rig.RequireComponent<Animator>();
        animator.AppliesRootMotion = true;
        foreach (var isRightHanded in (bool[])[true, false])
        {
            rig.Transform.Rotation = Turn.FromAngles(0, isRightHanded ? -90 : 90);
            animator.SetBool("IsMirror", isRightHanded);
            foreach (var ball in Balls)
            {
                rig.Transform.Position = default;
                animator.Play("Ready");
                Pass(world, 1);
                if (ball is { } place)
                {
                    BattingTracks.Reach(animator, stroke, place, place);
                }
                animator.Play(stroke.Name);
                var (apart, part) = Follow(world, rig, stroke);
                if (apart > FarthestApart)
                {
                    yield return $"{stroke.Name}: {part} of a {(isRightHanded ? "right" : "left")}-hander is drawn {apart * 1000:F0} mm from its collider";
                }
            }
        }
    }

    private static (float Apart, string Part) Follow(World world, SceneObject rig, AnimationState stroke)
    {
        var parts = rig.RequireComponent<BatRenderersRef>();
        var pose = rig.RequireComponent<ActorFigure>().Pose;
        var animator = rig.RequireComponent<Animator>();
        var worst = (Apart: 0f, Part: "");
        while (animator.State == stroke && animator.StateTime < stroke.Clip.Length)
        {
            // With frames exactly one physics step long, the drawn pose is one step behind the colliders.
            var boxes = Boxes();
            var isSettled = animator.StateTime > Settled;
            Pass(world, Clock.StepAtFullScale);
            var (grip, turn) = pose.Bat;
            (string Part, Vector3 Drawn, Vector3 Box)[] pairs =
            [
                ("the bat's grip", grip, boxes.Grip),
                ("the bat's toe", grip + Vector3.Transform(new Vector3(0, -GripToToe, 0), turn), boxes.Toe),
                ("the left pad", (pose[Bone.LeftShin] + pose[Bone.LeftFoot]) / 2, boxes.LeftPad),
                ("the right pad", (pose[Bone.RightShin] + pose[Bone.RightFoot]) / 2, boxes.RightPad),
            ];
            foreach (var (part, drawn, box) in isSettled ? pairs : [])
            {
                var apart = Vector3.Distance(drawn, box);
                worst = apart > worst.Apart ? (apart, part) : worst;
            }
        }
        return worst;

        (Vector3 Grip, Vector3 Toe, Vector3 LeftPad, Vector3 RightPad) Boxes() => (
            parts.batRoot_L.Point(new Vector3(0, 0, -PoseTrack.GripToMiddle)), parts.batRoot_L.Point(new Vector3(0, 0, GripToToe - PoseTrack.GripToMiddle)),
            parts.LPadCollider.Transform.Position, parts.RPadCollider.Transform.Position);
    }

    private static void Pass(World world, float seconds)
    {
        for (var time = 0f; time < seconds - 0.001f; time += Clock.StepAtFullScale)
        {
            world.Frame(Clock.StepAtFullScale);
        }
    }
}
