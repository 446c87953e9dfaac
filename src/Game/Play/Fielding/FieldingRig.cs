using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Builds the parts that all fielders share: an animated body, hands that hold the ball, and a meeting point marker.</summary>
internal static class FieldingRig
{
    private const float HandRadius = 0.18f;
    private const float ProbeRadius = 0.1f;
    private const float FromStumps = 0.8f;

    // The hand's rest position when no animation moves it.
    private static readonly Vector3 RightHand = new(0.3f, 1, 0.3f);

    /// <summary>Builds the animated figure.</summary>
    public static SceneObject BuildMan(SceneObject parent, string name, ActorMotions motions)
    {
        var man = new SceneObject(name, parent);
        man.AddComponent(new Animator { Controller = motions.Controller, AppliesRootMotion = true });
        Dresser.AddFigure(man, motions);
        return man;
    }

    /// <summary>Gives an actor the shared parts.</summary>
    /// <param name="man">The object that the hands are attached to.</param>
    /// <param name="hasTouch">True if the hands detect contact with the ball and the stumps.</param>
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

    /// <summary>A point beside a set of stumps. In the name, "Up" is +z and "Right" is +x; the two together give the diagonal.</summary>
    public static Vector3 Beside(float stumpsZ, string place)
    {
        var way = new Vector3(
            place.StartsWith("kRight", StringComparison.Ordinal) ? 1 : place.StartsWith("kLeft", StringComparison.Ordinal) ? -1 : 0,
            0,
            place.Contains("Up_", StringComparison.Ordinal) ? 1 : place.Contains("Down_", StringComparison.Ordinal) ? -1 : 0);
        return new Vector3(0, 0, stumpsZ) + (Vector3.Normalize(way) * FromStumps);
    }
}
