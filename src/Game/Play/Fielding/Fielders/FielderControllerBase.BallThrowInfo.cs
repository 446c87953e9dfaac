namespace Sulvaret.Game;

public abstract partial class FielderControllerBase
{
    /// <summary>A throw that a fielder could make.</summary>
    public sealed class BallThrowInfo
    {
        public Vector3 targetPosition;
        public Ball.ThrowType throwType;

        /// <summary>Seconds.</summary>
        public float flightTime;
    }
}
