using Sulvaret.Engine.Animation;
using static Sulvaret.Game.CutScenesController;

namespace Sulvaret.Game;

/// <summary>Plays the scenes of the table one after another, without what they mean for a match.</summary>
internal sealed class CutSceneTestController : Component, IAnimationEventReceiver
{
    private const CutSceneID Last = CutSceneID.KPlayersDrinkBoundary;

    private const float SecondsOfToss = 4;

    private CutSceneCamera eye = null!;
    private CutSceneID end;

    public CutSceneID CurrentCutSceneID { get; private set; }

    /// <param name="end">The last scene; any of the table can be looked at alone.</param>
    public static CutSceneTestController Start(GamePlayController match, CutSceneID first = 0, CutSceneID end = Last)
    {
        var tour = new SceneObject("Tour", match.Object).AddComponent<CutSceneTestController>();
        tour.eye = CutSceneCamera.Build(tour.Object);
        // The match stands still, whatever was about to happen.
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
            // It waits for answers that nobody gives here.
            CallLater(OnAnimationFinished, SecondsOfToss);
        }
    }

    /// <summary>A scene's camera has come to the end of its way.</summary>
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
