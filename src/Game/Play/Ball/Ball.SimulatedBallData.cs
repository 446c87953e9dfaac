namespace Sulvaret.Game;

public partial class Ball
{
    /// <summary>One sample of a ball's path through the field.</summary>
    /// <param name="pos">Centre of the ball, metres from the middle of the pitch.</param>
    /// <param name="vel">Metres per second.</param>
    /// <param name="time">Game seconds since the contact.</param>
    public readonly record struct SimulatedBallData(Vector3 pos, Vector3 vel, float time);
}
