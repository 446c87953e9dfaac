/*
 * Holds the ball's members for fielding, keeper catches, timed movement and replay animation, each
 * of which throws NotImplementedException when called.
 */
using System.Numerics;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Timing;

namespace Sulvaret.Game;

public partial class Ball
{
    public void OnBallPickUpByFielder(bool bIskeeper) => throw new NotImplementedException();

    public void OnCelebrationJumpAnim(Vector3 initialPosition) => throw new NotImplementedException();

    public bool InitiateKeeperEdgeCatch() => throw new NotImplementedException();

    /// <summary>
    /// Without a yield this is an ordinary method, so it throws at the call itself and not at the
    /// first MoveNext. Passed as an argument to Scheduler.Start, it fails before Start is entered,
    /// outside the handler in Advance. The other methods here that return IEnumerator behave alike.
    /// </summary>
    public IEnumerator<Wait> SwitchFieldingWithDelay(float delay) => throw new NotImplementedException();

    public IEnumerator<Wait> MoveOverSeconds(SceneObject objectCalled, Vector3 end, float seconds, BallActionAfterMove action) =>
        throw new NotImplementedException();

    public IEnumerator<Wait> MoveOverSecondsToObject(
        SceneObject objectCalled, SceneObject moveToObject, float seconds, BallActionAfterMove action) =>
        throw new NotImplementedException();

    public IEnumerator<Wait> PlayBatsmanAnim_Replay(
        BatsmanAnimationData.AnimationIndex shotIndex, float speedOffset, float delay) => throw new NotImplementedException();
}
