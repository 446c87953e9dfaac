using Sulvaret.Engine.Animation;
using static Sulvaret.Game.CutScenesController;

namespace Sulvaret.Game;

/// <summary>Plays the cutscenes one after another, without their effects on the match.</summary>
internal sealed class CutSceneTestController : Component, IAnimationEventReceiver
{
    private const CutSceneID Last = CutSceneID.KPlayersDrinkBoundary;

    private const float SecondsOfToss = 4;

    private CutSceneCamera eye = null!;
    private CutSceneID end;

    public CutSceneID CurrentCutSceneID { get; private set; }

    /// <param name="end">The last scene to play. Pass the same scene as the first to see it alone.</param>
    public static CutSceneTestController Start(GamePlayController match, CutSceneID first = 0, CutSceneID end = Last)
    {
        var tour = new SceneObject("Tour", match.Object).AddComponent<CutSceneTestController>();
        tour.eye = CutSceneCamera.Build(tour.Object);
        // Freeze the match and cancel anything that was about to happen.
        match.Enabled = false;
        match.World.Sequences.StopAll();
        match.HideObjectsForCutScenes(bHideBatsman: true);
        HidePlayers();
        match.Display.IsAside = true;
        tour.end = end;
        tour.ShowCutScene(first);
        return tour;
    }

    private void ShowCutScene(CutSceneID id)
    {
        CurrentCutSceneID = id;
        eye.Play(id);
        GamePlayController.Instance.m_StumpAtBowler.Object.SetActive(id != CutSceneID.KUmpireBailsOff);
        if (id == CutSceneID.kToss)
        {
            // The toss waits for input that never comes here.
            CallLater(OnAnimationFinished, SecondsOfToss);
        }
    }

    /// <summary>Called when a scene's camera reaches the end of its path.</summary>
    public void OnAnimationFinished()
    {
        if (CurrentCutSceneID < end)
        {
            ShowCutScene(CurrentCutSceneID + 1);
        }
        else
        {
            eye.Stop();
        }
    }
}
