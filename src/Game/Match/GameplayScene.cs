namespace Sulvaret.Game;

/// <summary>
/// Builds the match below the coordinator's object. Members are ticked in this order: the batsmen's wishes first, then
/// bowler, ball, fielders and keeper, at last cameras and screens, which show what the others did.
/// </summary>
public static class GameplayScene
{
    public static IEnumerable<float> Build(World world)
    {
        var root = new SceneObject("GamePlayController");
        var match = root.AddComponent<GamePlayController>();

        match.m_BatsmanController = BatsmanRig.Build(root);
        match.m_BowlerController = BowlerRig.Build(root);
        match.m_BowlerAIGridOverlay = BowlerRig.BuildPitchGrid(root);
        match.m_BallController = BallRig.Build(root);
        match.m_StumpAtBatsman = root.FindChild("Stumps_Batsman")!.RequireComponent<Stumps>();
        match.m_StumpAtBowler = root.FindChild("Stumps_Bowler")!.RequireComponent<Stumps>();
        match.m_PitchCursor = root.GetComponentBelow<PitchCursor>()!;
        match.m_FieldingManager = FielderRig.Build(root);
        match.objFieldingArrangement = match.m_FieldingManager.Object.RequireComponent<PresetFieldingArrangement>();
        match.m_KeeperController = KeeperRig.Build(root);
        yield return 0.3f;

        match.m_UmpireController = UmpireRig.Build(root);
        match.m_RainController = new SceneObject("RainController", root).AddComponent<RainController>();
        yield return 0.6f;

        match.m_CutScenesController = CutScenesController.Build(root);
        match.transitionController = TransitionController.Build(root);
        match.m_ReplayCameraController = MatchCameras.Build(root);
        match.m_UIReplayThirdUmpireScreen = UIReplayThirdUmpireScreen.Build(root);
        yield return 0.9f;

        match.Initialize();
        yield return 1;
    }
}
