using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The arrival at the ground before the toss: the button that moves on. Its badges and caption are an <see cref="InfoPlate"/>.</summary>
public sealed class UIMatchDetails : Component, IFrameStep
{
    [Child("Button")]
    private readonly Button m_NextButton = null!;

    /// <summary>False when the same view of the ground opens a later day of a Test, which the match doesn't wait for.</summary>
    public static bool IsShown => Director is { IsPlaying: true, InSight: var scene }
        && (scene == CutScenesController.CutSceneID.KExtraInnings || CutScenesController.isBusEntry(scene));

    private static CutScenesController Director => GamePlayController.Instance.m_CutScenesController;

    protected override void OnCreated() => m_NextButton.Clicked += OnButtonClick;

    void IFrameStep.FrameStep() => m_NextButton.Object.SetActive(IsShown);

    private static void OnButtonClick()
    {
        // A click anywhere skips a scene, so this one may have ended already.
        if (IsShown)
        {
            Director.Skip();
        }
    }
}
