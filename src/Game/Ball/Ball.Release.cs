/*
 * Holds the ball's activation, set-up, reset and display switches. StopAllTimers is the one member
 * with a working body; the others throw NotImplementedException when called.
 */
using System.Numerics;

namespace Sulvaret.Game;

public partial class Ball
{
    public void Activate(bool bThrowBall) => throw new NotImplementedException();

    public void Initialize() => throw new NotImplementedException();

    public void Reset() => throw new NotImplementedException();

    public void ResetForNets() => throw new NotImplementedException();

    public void DisableRigidBodyComponent(bool disableRenderer) => throw new NotImplementedException();

    /// <param name="speed">Kilometres per hour along the pitch.</param>
    public Vector3 GetVelocityToReachTarget(Vector3 startPoint, Vector3 endPoint, float speed, Vector3 acceleration) =>
        throw new NotImplementedException();

    public void ShowTrailRenderer(bool bActive) => throw new NotImplementedException();

    public void SetTimingMeterActive(bool isActive) => throw new NotImplementedException();

    /// <summary>
    /// Selects by tag, so a sequence must have been started with this ball's Tag to be stopped
    /// here. Others that share the tag stop with it.
    /// </summary>
    public void StopAllTimers() => World.Sequences.Stop(Tag);

    public void OnStadiumLoaded() => throw new NotImplementedException();
}
