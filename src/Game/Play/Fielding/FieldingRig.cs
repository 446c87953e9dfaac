using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>What the men in the field have in common: a body that moves, hands that hold the ball, a mark where they meet it.</summary>
internal static class FieldingRig
{
    private const float HandRadius = 0.18f;
    private const float ProbeRadius = 0.1f;
    private const float FromStumps = 0.8f;

    // Where hands hang when no motion says otherwise.
    private static readonly Vector3 RightHand = new(0.3f, 1, 0.3f);

    /// <summary>The man himself.</summary>
    public static SceneObject BuildMan(SceneObject parent, string name, ActorMotions motions)
    {
        var man = new SceneObject(name, parent);
        man.AddComponent(new Animator { Controller = motions.Controller, AppliesRootMotion = true });
        Dresser.AddFigure(man, motions);
        return man;
    }

    /// <summary>Gives an actor the parts that he shares with the others.</summary>
    /// <param name="man">Carries the hands.</param>
    /// <param name="hasTouch">His hands feel the ball and the stumps.</param>
    public static void Equip(FielderControllerBase actor, SceneObject man, ActorMotions motions, bool hasTouch)
    {
        actor.Motions = motions;
        actor.leftHandBallObject = BuildHand(man, "LeftBallObject", -1, hasTouch);
        actor.rightHandBallObject = BuildHand(man, "RightBallObject", 1, hasTouch);
        actor.targetLeftObjForBallCollect = BuildTarget(man, "LeftCollectTarget", -1);
        actor.targetRightObjForBallCollect = BuildTarget(man, "RightCollectTarget", 1);
        actor.objectForIntersection = new SceneObject("ObjectForIntersection", man.Parent);
        actor.objectForIntersection.AddComponent(new SphereCollider { Radius = ProbeRadius, IsTrigger = true, Enabled = false });
    }

    private static HandBall BuildHand(SceneObject man, string name, int side, bool hasTouch)
    {
        var hand = new SceneObject(name, man);
        hand.Transform.LocalPosition = RightHand with { X = RightHand.X * side };
        if (hasTouch)
        {
            hand.AddComponent(new Body { IsKinematic = true, UsesGravity = false });
            hand.AddComponent(new SphereCollider { Radius = HandRadius, IsTrigger = true, Enabled = false });
            hand.AddComponent<CollisionEventListener>();
        }
        return hand.AddComponent<HandBall>();
    }

    private static SceneObject BuildTarget(SceneObject man, string name, int side)
    {
        var target = new SceneObject(name, man);
        target.Transform.LocalPosition = RightHand with { X = RightHand.X * side };
        return target;
    }

    public static void AddPoint(SceneObject parent, string name, Vector3 place) => new SceneObject(name, parent).Transform.LocalPosition = place;

    /// <summary>A place beside a set of stumps; "Up" is +z, "Right" +x, and both together lie between.</summary>
    public static Vector3 Beside(float stumpsZ, string place)
    {
        var way = new Vector3(
            place.StartsWith("kRight", StringComparison.Ordinal) ? 1 : place.StartsWith("kLeft", StringComparison.Ordinal) ? -1 : 0,
            0,
            place.Contains("Up_", StringComparison.Ordinal) ? 1 : place.Contains("Down_", StringComparison.Ordinal) ? -1 : 0);
        return new Vector3(0, 0, stumpsZ) + (Vector3.Normalize(way) * FromStumps);
    }
}
