namespace Sulvaret.Game;

public enum HairStyle
{
    Short,
    Full,
    Curls,
    Long,
    Shaved,
}
