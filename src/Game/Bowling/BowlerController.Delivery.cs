namespace Sulvaret.Game;

/// <summary>The road of one delivery: reset, run-up with its events, release, and the same again from a record.</summary>
public sealed partial class BowlerController
{
    public void Reset() => throw new NotImplementedException();

    public void ResolveBallParameters() => throw new NotImplementedException();

    public void OnBowlingEvent(int eventType) => throw new NotImplementedException();

    public void setBowlingForReplay() => throw new NotImplementedException();

    public void disableControls() => throw new NotImplementedException();

    public void enableBowlingForReplay(Vector3 cursorPosition, BowlingDeliveryType deliveryType, int cellIndex) => throw new NotImplementedException();

    /// <summary>Refreshes the controls for the bowler who is on and, when the computer bowls, starts its steps.</summary>
    public void UpdateBowlingTypeUI(bool forReplay) => throw new NotImplementedException();

    public void HideHUDControls() => throw new NotImplementedException();

    public void ShowBowlingTutorial() => throw new NotImplementedException();

    public void OnChangeBowlerSideButtonClick(ButtonTag tag) => throw new NotImplementedException();

    /// <summary>The computer's steps to its next delivery, one every <paramref name="repeatRate"/> seconds.</summary>
    public IEnumerator<Wait> InvokeRepeatALBowlingAnimWithDelay(float delay, float repeatRate) => throw new NotImplementedException();
}
