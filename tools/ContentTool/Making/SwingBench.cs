using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;
using Sulvaret.Engine.Timing;

namespace Sulvaret.ContentTool;

/// <summary>
/// A right-hander and a single ball, used to measure where and when a shot's bat makes contact. The shot tables are
/// generated and checked with it.
/// </summary>
public sealed class SwingBench : IDisposable
{
    /// <summary>Metres per second along the pitch, midway between pace and spin.</summary>
    private const float BallSpeed = 22;
    private const float StanceX = 0.23f;
    private const float StanceZ = 8.9f;

    /// <summary>Seconds simulated before the ball passes the batsman.</summary>
    private const float LeadTime = 0.2f;

    private readonly World world;
    private readonly SceneObject rig;
    private readonly Animator animator;
    private readonly Body ball;
    private readonly Probe probe;

    public SwingBench(IResourceStore resources)
    {
        world = new World(new WorldOptions { Resources = resources });
        using var entry = world.Enter();
        rig = BatsmanRig.BuildBatsman(new SceneObject("Bench"), 0);
        animator = rig.RequireComponent<Animator>();
        animator.AppliesRootMotion = true;
        animator.SetBool("IsMirror", true);
        var parts = rig.RequireComponent<BatRenderersRef>();
        parts.batRoot_R.Object.SetActive(false);
        parts.batRoot_L.Object.FindChild("bat_colliders_left_replay")!.SetActive(false);
        // Use the widest bat, which computer batsmen and the best players have.
        parts.batRoot_L.Object.FindChild("bat_colliders_left")!.Transform.LocalScale =
            new Vector3(BatsmanController.kDifficultyBatColliderMaxXBound, 0.4f, 1.2f);

        var at = new SceneObject("Ball");
        ball = at.AddComponent(new Body { IsKinematic = true });
        at.AddComponent(new SphereCollider { Radius = Ball.ColliderRadius, IsTrigger = true });
        probe = at.AddComponent<Probe>();
    }

    /// <summary>Plays a shot at a ball that passes the batsman at the given line and height.</summary>
    /// <param name="x">Metres from middle stump. The off side is negative.</param>
    /// <param name="early">How many seconds before the ideal moment the shot starts.</param>
    /// <returns>
    /// The name of what the ball touches first (null for a miss) and, for the bat, where across the blade, from -0.5 to
    /// 0.5.
    /// </returns>
    public (string? Touched, float Across) Play(BatsmanAnimationData.AnimationIndex shot, float x, float height, float early = 0)
    {
        using var entry = world.Enter();
        var state = StateOf(shot);
        var begun = ContactTime(shot) + early - LeadTime;
        var place = rig.Transform.InversePoint(new Vector3(x, height, StanceZ));
        BattingTracks.Reach(animator, state, place, place);
        animator.Play(state.Name, begun / state.Clip.Length);
        rig.Transform.Position = rig.Transform.Point(BattingTracks.Travelled(animator, state, begun));
        var start = new Vector3(x, height, StanceZ - (BallSpeed * LeadTime));
        ball.Teleport(start);
        world.Frame(Clock.StepAtFullScale);
        probe.Forget();
        for (var time = Clock.StepAtFullScale; time < 2 * LeadTime && probe.Touched is null; time += Clock.StepAtFullScale)
        {
            ball.Transform.Position = start + new Vector3(0, 0, BallSpeed * time);
            world.Frame(Clock.StepAtFullScale);
        }
        return (probe.Touched, probe.Across);
    }

    /// <summary>
    /// Seconds from the start of a shot until the ball would pass the batsman, given contact at the animation's hit
    /// point.
    /// </summary>
    public float ContactTime(BatsmanAnimationData.AnimationIndex shot)
    {
        using var entry = world.Enter();
        var state = StateOf(shot);
        rig.Transform.Place(new Vector3(StanceX, 0, StanceZ), Turn.FromAngles(0, -90));
        animator.Play(state.Name);
        var contact = rig.Transform.Point(BattingTracks.Contact(animator, state));
        var hit = ActorMotions.Batsman(world.Resources).Of(state).Hit ?? 0;
        return hit + ((StanceZ - contact.Z) / BallSpeed);
    }

    private AnimationState StateOf(BatsmanAnimationData.AnimationIndex shot) =>
        animator.Controller.Find(animator.Controller.Triggers[BatsmanAnimationData.TriggerOf(shot)])!;

    public void Dispose() => world.Dispose();

    private sealed class Probe : Component
    {
        public string? Touched { get; private set; }

        public float Across { get; private set; }

        public void Forget() => Touched = null;

        public override void OnTriggerEnter(Contact contact)
        {
            if (Touched is null)
            {
                Touched = contact.Other.Object.Name;
                Across = contact.Other.Transform.InversePoint(Transform.Position).X;
            }
        }
    }
}
