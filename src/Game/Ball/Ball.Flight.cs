/*
 * Holds the ball's fixed and late ticks and its time-to-batsman calculation, each of which throws
 * NotImplementedException when called.
 */
namespace Sulvaret.Game;

public partial class Ball
{
    public void FixedTick() => throw new NotImplementedException();

    public void LateTick() => throw new NotImplementedException();

    public void CalculateTotalTimeToReachBatsman() => throw new NotImplementedException();
}
