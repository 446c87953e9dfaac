namespace Sulvaret.Game;

/// <summary>Runs the recorded delivery again.</summary>
public sealed partial class ReplayManager
{
    /// <summary>Opens the replay of the ball that was just scored with the wipe that fits it.</summary>
    /// <returns>False when nothing of the ball is worth a replay.</returns>
    public bool initiateReplay() => throw new NotImplementedException();

    public IEnumerator<Wait> startReplay() => throw new NotImplementedException();

    public IEnumerator<Wait> StartReplayForThirdUmpire() => throw new NotImplementedException();

    public IEnumerator<Wait> SwitchToDRSCamera(Defines.ReplayCameraType cameraType, float delay) => throw new NotImplementedException();

    private void RepeatMovePresses(BatsmanController batsmen) => throw new NotImplementedException();

    private void ReplayRelease() => throw new NotImplementedException();

    private void MoveBall(Vector3 point, float seconds, BallActionAfterMove action) => throw new NotImplementedException();

    private void MoveBallToFirstContact(float secondsToBat) => throw new NotImplementedException();

    private void MoveBallToStumps() => throw new NotImplementedException();
}
