namespace Sulvaret.Game;

public enum IAPType
{
    Bats = 1,
    Balls = 2,
    Gloves = 3,
    Shoes = 4,
}
