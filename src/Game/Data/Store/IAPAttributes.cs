namespace Sulvaret.Game;

public enum IAPAttributes
{
    ShotPower,
    BatCollision,
    BatTiming,
    Spin,
    Pace,
    Swing,
    NoBallChancesReduction,
    RBWSpeedIncrement,
}
