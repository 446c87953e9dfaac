using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Builds the nine outfielders and the components that place and send them.</summary>
public static class FielderRig
{
    private static readonly Vector3 CatchGridSize = new(4.2f, 2.5f, 1.2f);

    public static FieldingManager Build(SceneObject parent)
    {
        var root = new SceneObject("FieldingManager", parent);
        var motions = ActorMotions.Fielder(root.World.Resources);
        for (var i = 1; i <= PresetFieldingArrangement.kNumberOfFilder; i++)
        {
            BuildFielder(root, "Fielder_" + i, motions);
        }
        root.AddComponent<PresetFieldingArrangement>();
        return root.AddComponent<FieldingManager>();
    }

    private static void BuildFielder(SceneObject root, string name, ActorMotions motions)
    {
        var man = FieldingRig.BuildMan(root, name, motions);
        _ = new SceneObject("Fielder_Bowler", new SceneObject("model01", man));
        var cube = new SceneObject("ColliderCube", man);
        cube.Transform.LocalPosition = new Vector3(0, CatchGridSize.Y / 2, 0);
        cube.Transform.LocalScale = CatchGridSize;
        cube.AddComponent(new BoxCollider { IsTrigger = true, Enabled = false });

        var spine = man;
        foreach (var bone in (string[])["cc_globle_scale", "main_root", "bn_root", "bn_spine_01"])
        {
            spine = new SceneObject(bone, spine);
        }
        spine.Transform.LocalPosition = new Vector3(0, 0.9f, 0);
        var body = spine.AddComponent(new CapsuleCollider { Radius = 0.25f, Height = 1.4f, IsTrigger = true, Enabled = false });

        var fielder = new FielderController { bodyCollider = body };
        FieldingRig.Equip(fielder, man, motions, hasTouch: false);
        man.AddComponent(fielder);
    }
}
