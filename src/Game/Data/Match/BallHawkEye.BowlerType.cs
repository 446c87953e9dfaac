namespace Sulvaret.Game;

public sealed partial class BallHawkEye
{
    public enum BowlerType
    {
        None = 0,
        Fast = 1,
        Spin = 2,
    }
}
