/*
 * Calling the throw raises NotImplementedException at once, before any enumeration starts.
 */
using System.Numerics;
using Sulvaret.Engine.Timing;

namespace Sulvaret.Game;

public partial class Ball
{
    public IEnumerator<Wait> ThrowBallTowardsWicket(Vector3 startPosition, ThrowType throwType) =>
        throw new NotImplementedException();
}
