namespace Sulvaret.Game;

/// <summary>The nets: the match's own batsman, bowler and ball, with no fielders and no score.</summary>
public static class NetsScene
{
    public static IEnumerable<float> Build(World world)
    {
        foreach (var progress in GameplayScene.Build(world))
        {
            yield return progress * 0.9f;
        }
        var match = GamePlayController.Instance;
        PutAway(match, [match.m_FieldingManager, match.m_KeeperController, match.m_UmpireController, match.m_UIScoreBar, match.fieldingArrangement]);
        NetCage.Build(match.Object);
        if (GameManager.Instance.IsShownInNets)
        {
            match.Object.AddComponent<Demonstration>();
        }
        else
        {
            world.Interface.Screens.Open("Nets");
        }
        yield return 1;
    }

    /// <summary>Moves components that the nets don't use under an inactive parent, so they stay hidden even if match code activates them.</summary>
    private static void PutAway(GamePlayController match, ReadOnlySpan<Component> unused)
    {
        var store = new SceneObject("Unused", match.Object);
        store.SetActive(false);
        foreach (var component in unused)
        {
            component.Transform.SetParent(store.Transform);
        }
    }
}
