using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Builds the two batsmen with their colliders, their running marks and the striker's grid.</summary>
public static class BatsmanRig
{
    // The marks are 17.6 m apart, on both sides of the pitch, clear of the fielder waiting for the throw at the stumps.
    private const float MarkX = 1.35f;
    private const float MarkZ = 8.8f;
    internal const float BladeHalfLength = 0.28f;

    /// <summary>The bat's collider sits in front of its face, so that a ball played beside the front pad hits the bat first.</summary>
    private const float BoxAhead = 0.1f;

    public static BatsmanController Build(SceneObject parent)
    {
        var root = new SceneObject("BatsmanController", parent);
        for (var slot = 0; slot < 2; slot++)
        {
            BuildBatsman(root, slot);
        }
        BuildMarks(root);
        BuildGrid(root);
        return root.AddComponent<BatsmanController>();
    }

    internal static SceneObject BuildBatsman(SceneObject root, int slot)
    {
        var rig = new SceneObject($"BatsMan{slot}", root);
        rig.AddComponent(new Body { IsKinematic = true, UsesGravity = false });
        var animator = rig.AddComponent<Animator>();
        animator.Controller = ActorMotions.Batsman(rig.World.Resources).Controller;
        Dresser.AddFigure(rig, ActorMotions.Batsman(rig.World.Resources));

        var model = new SceneObject("model01", rig);
        _ = new SceneObject($"Sticker_purpose0{slot + 1}", new SceneObject("Steackers", model));
        _ = new SceneObject("Batsman", new SceneObject("player", model));

        var parts = rig.AddComponent<BatRenderersRef>();
        parts.batRoot_L = BuildBat(rig, "batRoot_L", "left");
        parts.batRoot_R = BuildBat(rig, "batRoot_R", "right");
        parts.footTipLeft = Point(rig, "footTipLeft");
        parts.footTipLeft_back = Point(rig, "footTipLeft_back");
        parts.footTipRight = Point(rig, "footTipRight");
        parts.footTipRight_back = Point(rig, "footTipRight_back");
        // High enough to see over the helmet's peak.
        parts.goProcamRig = Point(rig, "goProcamRig", new Vector3(0, 1.95f, 0));
        parts.goProcamLookAt = Point(rig, "goProcamLookAt");

        // A bone's origin is at its centre, with +y along its length.
        CapsuleCollider[] body =
        [
            Bone(rig, "bn_spine_01", radius: 0.15f, height: 0.62f),
            Bone(rig, "bn_L_thigh", radius: 0.085f, height: 0.5f),
            Bone(rig, "bn_R_thigh", radius: 0.085f, height: 0.5f),
            Bone(rig, "bn_L_shin", radius: 0.085f, height: 0.56f),
            Bone(rig, "bn_R_shin", radius: 0.085f, height: 0.56f),
        ];
        parts.bodyColliders = body;
        parts.LPadCollider = body[3];
        parts.RPadCollider = body[4];
        rig.AddComponent(new BatsmanBody { Parts = parts, Bones = [.. body.Select(part => part.Transform)] });
        return rig;
    }

    /// <summary>Builds the bat for one hand: a collider for live play, another for replays, and a marker at the toe.</summary>
    private static Transform BuildBat(SceneObject rig, string name, string side)
    {
        var bat = new SceneObject(name, rig);
        AddBox(new SceneObject($"bat_colliders_{side}", bat));
        var replay = new SceneObject($"bat_colliders_{side}_replay", bat);
        AddBox(replay);
        Point(bat, $"bat_tip_{side}", new Vector3(0, 0, BladeHalfLength));
        return bat.Transform;
    }

    private static void AddBox(SceneObject bat)
    {
        bat.Transform.LocalPosition = new Vector3(0, BoxAhead, 0);
        bat.Transform.LocalScale = new Vector3(0.45f, 0.4f, 1.2f);
        bat.AddComponent(new BoxCollider { IsTrigger = true });
    }

    private static CapsuleCollider Bone(SceneObject rig, string name, float radius, float height) =>
        new SceneObject(name, rig).AddComponent(new CapsuleCollider { Radius = radius, Height = height, IsTrigger = true });

    private static void BuildMarks(SceneObject root)
    {
        var marks = new SceneObject("RBW_SpawnPoints", root);
        Point(marks, "RBW_Srike1", new Vector3(-MarkX, 0, MarkZ));
        Point(marks, "RBW_Srike2", new Vector3(MarkX, 0, MarkZ));
        Point(marks, "RBW_NonSrike1", new Vector3(-MarkX, 0, -MarkZ));
        Point(marks, "RBW_NonSrike2", new Vector3(MarkX, 0, -MarkZ));
    }

    /// <summary>Builds the grid in front of the striker, whose cells classify where a ball reaches him.</summary>
    private static void BuildGrid(SceneObject root) =>
        GridLayout.Striker.Lay(new SceneObject("_BattingAIGridOverlay", root).AddComponent<VirtualGridOverlay>());

    private static Transform Point(SceneObject parent, string name, Vector3 place = default)
    {
        var point = new SceneObject(name, parent).Transform;
        point.LocalPosition = place;
        return point;
    }
}
