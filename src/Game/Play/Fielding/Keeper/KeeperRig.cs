namespace Sulvaret.Game;

/// <summary>Builds the wicket-keeper, his positions and his take grid.</summary>
public static class KeeperRig
{
    public static KeeperController Build(SceneObject parent)
    {
        var root = new SceneObject("KeeperController", parent);
        var motions = ActorMotions.Keeper(root.World.Resources);
        var man = FieldingRig.BuildMan(root, "Keeper", motions);
        _ = new SceneObject("Sticker_purpose11", new SceneObject("Steackers", new SceneObject("model01", man)));

        var places = new SceneObject("SpawnPoints", root);
        foreach (var place in Enum.GetValues<KeeperController.ReferencePosition>().Where(place => place >= 0))
        {
            FieldingRig.AddPoint(places, place.ToString(), place switch
            {
                KeeperController.ReferencePosition.kSpin => new Vector3(-0.15f, 0, 11),
                KeeperController.ReferencePosition.kMedium => new Vector3(-0.4f, 0, 19.5f),
                KeeperController.ReferencePosition.kFast => new Vector3(-0.5f, 0, 22),
                KeeperController.ReferencePosition.kStumpingPosition => new Vector3(0, 0, GroundPlan.Stumps + 0.5f),
                _ => FieldingRig.Beside(GroundPlan.Stumps, place.ToString()),
            });
        }
        GridLayout.Keeper.Lay(new SceneObject("GridOverlay", root).AddComponent<VirtualGridOverlay>());

        var keeper = new KeeperController();
        FieldingRig.Equip(keeper, man, motions, hasTouch: true);
        return root.AddComponent(keeper);
    }
}
