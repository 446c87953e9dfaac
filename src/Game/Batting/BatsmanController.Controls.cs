namespace Sulvaret.Game;

// What the player does with mouse, keys or gamepad while he bats.
public partial class BatsmanController
{
    public void Tick() => throw new NotImplementedException();

    public void OnBowlingStarted() => throw new NotImplementedException();

    public void setBattingControls() => throw new NotImplementedException();

    public void HideHUDControls() => throw new NotImplementedException();

    public void SetBowlerMiniScreenActive(bool bActive) => throw new NotImplementedException();

    public bool IsBatsmanReady() => throw new NotImplementedException();

    public void OnShotButtonClick(int shotType) => throw new NotImplementedException();

    public void OnProShotButtonClick(int footwork) => throw new NotImplementedException();

    public void OnMoveButtonClick(int index, bool isDoubleStep) => throw new NotImplementedException();

    public JoyStickDirection GetShotDirection(float angle, bool useAngle) => throw new NotImplementedException();

    public float GetAngleForJoystickDirection(int direction) => throw new NotImplementedException();

    public JoyStickDirection GetShotDirectionForAnimation(int shotIndex) => throw new NotImplementedException();

    public void TryShowBattingTutorial() => throw new NotImplementedException();

    /// <summary>Replays call it; their own input lock makes it needless.</summary>
    public void disableControls()
    {
    }
}
