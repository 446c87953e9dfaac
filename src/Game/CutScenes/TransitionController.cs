namespace Sulvaret.Game;

/// <summary>The wipes that cover the screen between deliveries and before replays.</summary>
public sealed partial class TransitionController : Component
{
    public TransitionId currentTransitionId = TransitionId.None;

    /// <summary>A wipe is on the screen.</summary>
    public bool isTransitionShowed;

    public void showTransition(TransitionId transitionId) => throw new NotImplementedException();

    /// <summary>Ends the wipe at once.</summary>
    public void OnAnimationFinished() => throw new NotImplementedException();
}
