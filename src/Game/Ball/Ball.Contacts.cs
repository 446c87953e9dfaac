/*
 * Holds the ball's entry points for contact with the bat, byes and the stumps; calling one throws
 * NotImplementedException and changes nothing on the ball.
 */
using System.Numerics;

namespace Sulvaret.Game;

public partial class Ball
{
    public void ResolveBatCollision(BatCollisionType collisionType, bool isThinEdge) => throw new NotImplementedException();

    public void ResolveByes(Vector3 normal) => throw new NotImplementedException();

    public void ResolveStumpsBatsmanCollsion() => throw new NotImplementedException();
}
