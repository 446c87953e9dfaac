namespace Sulvaret.Game;

/// <summary>
/// Builds the match under the controller's object. Components are ticked in the order they are added here: batsmen, bowler, ball, fielders and
/// keeper, umpires, and finally the cameras and screens, which show what the others did.
/// </summary>
public static class GameplayScene
{
    public static IEnumerable<float> Build(World world)
    {
        // Keep the root inactive so that nothing starts until everything is built.
        var root = new SceneObject("GamePlayController");
        root.SetActive(false);
        var match = root.AddComponent<GamePlayController>();

        // The actors look up their meters and buttons when activated, so the HUD is built first.
        var screens = UIInGameHUD.Build(match);
        yield return 0.3f;

        match.m_BatsmanController = BatsmanRig.Build(root);
        match.m_BowlerAIGridOverlay = BowlerRig.BuildPitchGrid(root);
        match.m_BowlerController = BowlerRig.Build(root);
        match.m_BallController = BallRig.Build(root);
        match.m_StumpAtBatsman = root.RequireComponent<Stumps>("Stumps_Batsman");
        match.m_StumpAtBowler = root.RequireComponent<Stumps>("Stumps_Bowler");
        match.m_PitchCursor = root.GetComponentBelow<PitchCursor>()!;
        yield return 0.5f;

        match.m_FieldingManager = FielderRig.Build(root);
        match.objFieldingArrangement = match.m_FieldingManager.Object.RequireComponent<PresetFieldingArrangement>();
        match.m_KeeperController = KeeperRig.Build(root);
        match.m_UmpireController = UmpireRig.Build(root);
        match.m_RainController = new SceneObject("RainController", root).AddComponent<RainController>();
        yield return 0.7f;

        match.m_ReplayCameraController = MatchCameras.Build(root);
        RBWMiniScreen.BuildCamera(root);
        BowlerMiniScreen.BuildCamera(root);
        match.m_CutScenesController = CutScenesController.Build(root);
        match.transitionController = TransitionController.Build(root);
        match.m_InfoOnGround = ShowInfoOnGround.Build(root);
        yield return 0.9f;

        root.SetActive(true);
        screens.Transform.SetSiblingIndex(root.Transform.Children.Count);
        root.AddComponent<Dresser>();
        root.AddComponent<PadShake>();
        DRSCameras.Build(root);
        match.Initialize();
        if (GameManager.Instance.isComputerOnly)
        {
            root.AddComponent<ScreenPilot>();
        }
        yield return 1;
    }
}
