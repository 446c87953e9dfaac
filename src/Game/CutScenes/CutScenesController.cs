namespace Sulvaret.Game;

/// <summary>
/// The cut-scene director: the rest of the match reports an event by asking for a scene, and the end of that scene
/// decides what the match does next.
/// </summary>
public sealed partial class CutScenesController : Component
{
    public CutSceneID m_CurrentCutSceneID;
    public bool mb_ForceUpdateScore;
    public bool hasBatsmanSledgePlayed;
    /// <summary>Legal balls since the last scene.</summary>
    public int ballsLastCutScenePlayed;
    public int selectedbatsmanID;
    public int CurrentSelectedPlayerID;

    public void ShowCutScene(CutSceneID cutSceneId, bool forceUpdateScore) => throw new NotImplementedException();

    public void showBowlingChangeCutscene() => throw new NotImplementedException();

    public void showFallOfWicketCutScene(bool forceUpdateScore) => throw new NotImplementedException();

    public void showNewBatsmanWalkinCutScene() => throw new NotImplementedException();

    public void showCutSceneMoreThanTwoBoundaries(bool isBeforeUpdate) => throw new NotImplementedException();

    public CutSceneID getBatsmanCutScene(int runs) => throw new NotImplementedException();

    public void OnAnimationFinished(int param) => throw new NotImplementedException();

    public void resumeCutScene() => throw new NotImplementedException();

    public void Reset() => throw new NotImplementedException();
}
