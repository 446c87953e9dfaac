namespace Sulvaret.Game;

/// <summary>Keeps the ground visible behind a screen that opens while all the match cameras are off.</summary>
public sealed class GroundView : Component, IFrameStep
{
    // Switching the cameras off may take until the next frame.
    private const int FramesUntilCamerasAreOff = 2;

    private int framesShown;

    public void FrameStep()
    {
        if (++framesShown == FramesUntilCamerasAreOff)
        {
            GamePlayController.Instance.m_ReplayCameraController.ActivateCamera(Defines.ReplayCameraType.StadiumEntryCamera);
        }
    }

    protected override void OnEnabled() => framesShown = 0;
}
