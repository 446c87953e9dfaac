/*
 * Gathers the match coordinator's entry points for closing a delivery, resetting for the next,
 * changing innings and restarting, as one part of a partial class whose fields for actors and
 * screens are declared separately. Every body throws NotImplementedException at once, so a call
 * ends in that exception and changes no match state.
 */
namespace Sulvaret.Game;

/// <summary>The end of one delivery and the way to the next.</summary>
public sealed partial class GamePlayController
{
    public void ShowUmpireSignalOnBallCollection(float delay, bool isBowlerFielding) => throw new NotImplementedException();

    public void ResetGamePlayCycle(bool bUpdateScore, bool showTransition, bool forceUpdateScore, bool killAllRoutines) =>
        throw new NotImplementedException();

    public void ResetGamePlayCycle(bool showTransition) => throw new NotImplementedException();

    public void ResetGamePlayCycleWithDelay(float delay, bool showTransition) => throw new NotImplementedException();

    public void ShowScoreCard(UIScoreCard.ScoreCardEvent scoreCardEvent) => throw new NotImplementedException();

    public void ActivateCoreGameComponents() => throw new NotImplementedException();

    public void ChangeInnings(bool followOn) => throw new NotImplementedException();

    public IEnumerator<Wait> RestartMatch(Action? onRestartFinished) => throw new NotImplementedException();
}
